using Morvane.Engine;

namespace QProject;

// The game's language. At first it is that of the player's system, and it can be changed on the start screen at any time.
public sealed partial class QSystem
{
    /// <summary>
    /// The languages of the player's system that the game recognises, for when no language has been chosen yet.
    /// </summary>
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

    const int SelectedDepth = 6, UnselectedDepth = 2;

    /// <summary>Flags in the order of <see cref="Country_Use_Lang"/>.</summary>
    static readonly string[] langspritename =
    [
        "None", "American", "Germany", "France", "Italy", "Spain", "Russia", "KoreaRepublic", "Japan", "Thailand", "Vietnam",
        "China", "Taiwan", "Portugal_Brazil", "Turkey", "Indonesia",
    ];

    /// <summary>Language codes, which determine the fonts, in the same order.</summary>
    static readonly string[] languageCodes =
        ["en", "en", "de", "fr", "it", "es", "ru", "ko", "ja", "th", "vi", "zh-Hans", "zh-Hant", "pt", "tr", "id"];

    /// <summary>
    /// The close button of the language chooser, then one entry per language in the order of <see cref="Country_Use_Lang"/>.
    /// </summary>
    public List<SceneObject> arrLangOB = [];
    public TagButton? lbLang;
    public Sprite? langFlag;
    [Runtime] public bool IsOnLanguageChooseState;
    [Runtime] public bool isAutoCountry;

    Tween? tweenerMoveOver;

    /// <summary>Returns the language of the player's system, or English if the game does not support it.</summary>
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

    /// <summary>Called when an entry of the language chooser was clicked. With null it only updates the start menu.</summary>
    public void LangClick(SceneObject? obj)
    {
        int index = obj == null ? -1 : arrLangOB.IndexOf(obj);
        if (index == 0)
        {
            CloseLanguageChooser();
            return;
        }
        if (index > 0)
        {
            ChangeLang((Country_Use_Lang)index);
            MoveOverSelect(obj!.Transform.LocalPosition);
            for (int i = 1; i < arrLangOB.Count; i++)
                SetEntryDepth(arrLangOB[i], i == index ? SelectedDepth : UnselectedDepth);
        }
        RefreshSuperMenuLang();
    }

    void CloseLanguageChooser()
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
        foreach (string childName in (ReadOnlySpan<string>)["Label", "Flag"])
            if (entry.Transform.Find(childName)?.GetComponent<Widget>() is { } widget)
                widget.Depth = depth;
    }

    /// <param name="position">Position within the chooser, which may still be moving in.</param>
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

    /// <summary>Updates the language in the start menu. Its name is written in the language itself, as in the chooser.</summary>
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

    /// <summary>Returns the language for a code from the command line, such as "de".</summary>
    public static Country_Use_Lang GetLangByCode(string code) => Array.IndexOf(languageCodes, code, 1) is > 0 and var index
        ? (Country_Use_Lang)index
        : throw new HostException($"There is no language {code}. Languages are: {string.Join(", ", languageCodes.Skip(1))}");

    /// <summary>Reloads the texts of all labels in the player's language.</summary>
    public void RefreshAllLabelInGuiManager()
    {
        Language.TextLookup = id => QUtil.FindText(id)?.In(langUseByCountry);
        Language.Code = languageCodes[userData.langUse];
    }

    public void ResetLangByPhoneLang()
    {
        userData.countryCode = QUtil.GetCountryCodeByPhoneLang(getCrtSystemLanguage());
        langUseByCountry = QUtil.GetLangCountryByCode(userData.countryCode);
        RefreshSuperMenuLang();
    }
}
