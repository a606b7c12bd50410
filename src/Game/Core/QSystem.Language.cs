using Morvane.Engine;

namespace QProject;

/// <summary>The first language follows the player's system; the start screen's chooser changes it at any time.</summary>
public sealed partial class QSystem
{
    /// <summary>The languages in which the game greets a player before a language has been chosen.</summary>
    public enum PermissionLanguage
    {
        English = 0,
        German = 1,
        Russian = 2,
        French = 3,
        Italian = 4,
        Japan = 5,
        TChinese = 6,
        SChinese = 7,
        Spanish = 8,
        Thai = 9,
        Korean = 10,
        Vietnam = 11,
        Brazil = 12,
        Turkish = 13,
        Indonesia = 14,
    }

    const int ChosenDepth = 6, OtherDepth = 2;

    /// <summary>Flags in the order of <see cref="Country_Use_Lang"/>.</summary>
    static readonly string[] langspritename =
    [
        "None", "American", "Germany", "France", "Italy", "Spain", "Russia", "KoreaRepublic", "Japan", "Thailand", "Vietnam",
        "China", "Taiwan", "Portugal_Brazil", "Turkey", "Indonesia",
    ];

    /// <summary>What decides on fonts and line breaks, in the same order.</summary>
    static readonly string[] languagecode =
        ["en", "en", "de", "fr", "it", "es", "ru", "ko", "ja", "th", "vi", "zh-Hans", "zh-Hant", "pt", "tr", "id"];

    /// <summary>The chooser's close button, then one entry a language in the order of <see cref="Country_Use_Lang"/>.</summary>
    public List<SceneObject> arrLangOB = [];
    public TagButton? lbLang;
    public Sprite? langFlag;
    [Runtime] public bool IsOnLanguageChooseState;
    [Runtime] public bool isAutoCountry;

    Tween? tweenerMoveOver;

    /// <summary>The language of the player's system, as far as the game speaks it.</summary>
    public static PermissionLanguage getCrtSystemLanguage()
    {
        string language = Device.Language.ToLowerInvariant();
        return language.Split('-')[0] switch
        {
            "fr" => PermissionLanguage.French,
            "de" => PermissionLanguage.German,
            "id" => PermissionLanguage.Indonesia,
            "it" => PermissionLanguage.Italian,
            "ja" => PermissionLanguage.Japan,
            "ko" => PermissionLanguage.Korean,
            "pt" => PermissionLanguage.Brazil,
            "ru" => PermissionLanguage.Russian,
            "es" => PermissionLanguage.Spanish,
            "th" => PermissionLanguage.Thai,
            "tr" => PermissionLanguage.Turkish,
            "vi" => PermissionLanguage.Vietnam,
            "zh" when language is "zh-tw" or "zh-hk" or "zh-mo" || language.Contains("hant") => PermissionLanguage.TChinese,
            "zh" when language is "zh-cn" or "zh-sg" || language.Contains("hans") => PermissionLanguage.SChinese,
            _ => PermissionLanguage.English,
        };
    }

    [Message]
    public void ChooseLangClick()
    {
        goLangChoose.OrNull()?.SetActive(true);
        goGameLogo.OrNull()?.SetActive(false);
        LangClick(arrLangOB.ElementAtOrDefault(userData.langUse));
        IsOnLanguageChooseState = true;
    }

    /// <summary>An entry of the chooser was clicked; without one the start menu is only shown anew.</summary>
    public void LangClick(SceneObject? obj)
    {
        int chosen = obj == null ? -1 : arrLangOB.IndexOf(obj);
        if (chosen == 0)
        {
            CloseLanguages();
            return;
        }
        if (chosen > 0)
        {
            ChangeLang((Country_Use_Lang)chosen);
            MoveOverSelect(obj!.Transform.LocalPosition);
            for (int i = 1; i < arrLangOB.Count; i++)
                SetEntryDepth(arrLangOB[i], i == chosen ? ChosenDepth : OtherDepth);
        }
        RefreshSuperMenuLang();
    }

    void CloseLanguages()
    {
        goLangChoose.OrNull()?.SetActive(false);
        goGameLogo.OrNull()?.SetActive(true);
        Preferences.SetText("Language", langUseByCountry.ToString());
        Preferences.SetInt("langUse2", userData.langUse);
        Preferences.SetText("countryCode2", userData.countryCode ?? "");
        Preferences.Save();
        IsOnLanguageChooseState = false;
    }

    static void SetEntryDepth(SceneObject entry, int depth)
    {
        foreach (string part in (ReadOnlySpan<string>)["Label", "Flag"])
            if (entry.Transform.Find(part)?.GetComponent<Widget>() is { } widget)
                widget.Depth = depth;
    }

    /// <param name="position">Within the chooser, which may be on its way in.</param>
    void MoveOverSelect(System.Numerics.Vector3 position)
    {
        if (goOver == null)
            return;
        tweenerMoveOver?.Complete();
        tweenerMoveOver = Tween.MoveLocal(goOver.Transform, position, 0.1f).With(Ease.Linear);
    }

    public void ChangeLang(Country_Use_Lang lang)
    {
        langUseByCountry = lang;
        userData.countryCode = lang.ToString();
        RefreshAllLabelInGuiManager();
    }

    /// <summary>The start menu names the language as the chooser does, in itself.</summary>
    void RefreshSuperMenuLang()
    {
        if (goSuperMenu == null)
            return;
        RefreshAllLabelInGuiManager();
        if (lbLang != null)
            lbLang.Text = arrLangOB.ElementAtOrDefault(userData.langUse)?.Transform.Find("Label")?.GetComponent<Label>()?.Text ?? "";
        if (langFlag != null)
            langFlag.SpriteName = langspritename[userData.langUse];
    }

    /// <summary>The language of a code such as "de", which somebody has typed.</summary>
    public static Country_Use_Lang GetLangByCode(string code) => Array.IndexOf(languagecode, code, 1) is > 0 and var place
        ? (Country_Use_Lang)place
        : throw new HostException($"There is no language {code}. Languages are: {string.Join(", ", languagecode.Skip(1))}");

    /// <summary>Has every label of the interface read its text anew, in the player's language.</summary>
    public void RefreshAllLabelInGuiManager()
    {
        Language.Texts = id => QUtil.FindText(id)?.In(langUseByCountry);
        Language.Code = languagecode[userData.langUse];
    }

    public void ResetLangByPhoneLang()
    {
        userData.countryCode = QUtil.GetCountryCodeByPhoneLang(getCrtSystemLanguage());
        langUseByCountry = QUtil.GetLangCountryByCode(userData.countryCode);
        RefreshSuperMenuLang();
    }
}
