using System.Reflection;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>Checks guns, abilities, and their effects and sounds.</summary>
public class GunRules : TableRules
{
    [Fact]
    public void Every_gun_is_complete() => AssertNoFaults(
        from gun in Tables.configItem
        let levels = Tables.configUpgradeItem.Where(row => row.idItem == gun.idItem).ToList()
        let isTrialGun = (GunInfos.GUNID)gun.idItem is GunInfos.GUNID.Sniper_AWM or GunInfos.GUNID.Crossbow_001
        from fault in new (bool IsValid, string Requirement)[]
        {
            (Enum.IsDefined((GunInfos.GUNID)gun.idItem), "a name in GunInfos.GUNID"),
            (Atlas.FindContaining(gun.picName) != null, "a sprite: run art/build pictures guns"),
            (levels.Count > 1 && AreConsecutive(0, levels.Select(row => row.level)), "consecutive levels from 0"),
            (levels.All(row => row is { damage: > 0, fireRate: > 0, alphaDownRadius: > 0 }), "positive stats"),
            (levels.All(row => row is { SoLuongDanTangOH100: > 0, ThoiGianNguoiOH100: > 0 }), "overheating values"),
            (Tables.configUpgradeWeaponLoopInfi.GetConfigByID((byte)gun.idItem)?.param2 > 0, "a row for levels beyond the table"),
            (Tables.configItemUpgradeEffect.GetConfigByID(gun.idItem) != null, "an upgrade effect"),
            (Tables.configWeaponAnim.GetConfigGunByID(gun.idItem) != null, "clips"),
            (HasText(gun.idName) && HasText(gun.idDes), "texts"),
            (isTrialGun || Tables.configItemSkin.Any(skin => skin.picName == gun.picName && skin.inChallengeMode == 1),
                "a skin that can be won: see tables/progress/skins.tsv"),
            (isTrialGun || Tables.configChallengeMode.GetListChallengeByGunId(gun.idItem).Count >= 2, "two challenges"),
        }
        where !fault.IsValid
        select $"{gun.picName} lacks {fault.Requirement}");

    [Fact]
    public void New_players_begin_with_the_first_two_guns() =>
        Assert.Equal([(2, 2), (1, 3)], Tables.configItem.GetAllConfigDefault().Select(gun => (gun.idItem, (int)gun.isDefault)));

    [Fact]
    public void Models_clips_and_sounds_of_the_guns_exist()
    {
        bool IsClip(FieldInfo field) => field.FieldType == typeof(string)
            && (field.Name.StartsWith("hand") || field.Name.StartsWith("gun") || field.Name.StartsWith("AnimCam"));
        AssertNoFaults(
        [
            .. from gun in Tables.configWeaponAnim
               from ending in new[] { ".glb", ".yaml" }
               where Resources.FindFile(gun.modelName, ending) == null
               select gun.modelName + ending,
            .. from gun in Tables.configWeaponAnim
               from field in typeof(GunConfigRecord).GetFields().Where(IsClip)
               let clip = (string)field.GetValue(gun)!
               where clip != "None" && Resources.Clip("Guns/" + clip) == null
               select clip,
            .. from gun in Tables.configWeaponAnim
               from sound in new[] { gun.soundShootStart, gun.soundShoot, gun.soundShootEnd, gun.soundReload, gun.soundLoad }
               where sound != -1 && !Tables.configEff.Any(row => row.id == sound && row.type == "sound")
               select $"{gun.modelName}: there is no sound {sound}: see art/sound/sounds.tsv",
        ]);
    }

    /// <summary>The hands stop the sound when the reload ends, 0.2 s before the end of their clip.</summary>
    [Fact]
    public void Reload_sounds_are_not_longer_than_their_clip() => AssertNoFaults(
        from gun in Tables.configWeaponAnim
        let sound = Resources.Sound(Tables.configEff.GetPathByName((EffectID)gun.soundReload))
        where sound == null || sound.Length > Resources.Clip("Guns/" + gun.handReload)!.Seconds - 0.2f
        select $"{gun.modelName}: {sound?.Path} is missing or longer than the reload clip: see art/sound/sounds.tsv");

    [Fact]
    public void Sounds_and_effects_exist()
    {
        AssertNoFaults(
        [
            .. from row in Tables.configEff
               where Resources.FindFile(row.path, row.type == "sound" ? ".ogg" : ".yaml") == null
               select $"{row.id}: {row.path}",
            .. from row in Tables.configSkillSpAbEff
               from step in Enum.GetValues<StepSkill>()
               let path = Tables.configSkillSpAbEff.GetSkillSpAbEff((Skill_Type)row.Type, step)
               where path != "" && Resources.FindFile(path, ".yaml") == null
               select path,
            .. from id in Enum.GetValues<EffectID>()
               where Tables.configEff.GetPathByName(id) == ""
               select $"{id} has no row",
        ]);
    }

    [Fact]
    public void Ability_stats_do_not_overflow_when_added_up()
    {
        foreach (var kind in Enum.GetValues<Skill_Type>().Except([Skill_Type.None, Skill_Type.OnFire1, Skill_Type.OnFire2, Skill_Type.OnFire3]))
        {
            Assert.True(SpAb.Of(kind).skilltype == kind, $"{kind} has no object in SpAb");
            var rows = Tables.configSkillSpAb.Where(row => row.tree == 1 && row.branch == (int)kind).ToList();
            Assert.True(rows.Count > 0, $"{kind} has no levels in tables/battle/arms.py");
            Assert.True(Tables.configSkillSpAbEff.Any(row => row.Type == (int)kind), $"{kind} has no visible effects in tables/battle/arms.py");
            Assert.InRange(rows.Sum(row => row.numChain), 0, byte.MaxValue);
            Assert.InRange(rows.Sum(row => row.timeAlive), 0, byte.MaxValue);
            Assert.InRange(rows.Sum(row => row.damPerSecond), 0, byte.MaxValue);
            Assert.InRange(rows.Sum(row => row.specialEff), 0, byte.MaxValue);
        }
        Assert.True(Tables.configSkillSpAb.Sum(row => row.HP) > 0, "the player has no health");
    }

    [Fact]
    public void Challenges_refer_only_to_existing_rows() => AssertNoFaults(
        from challenge in Tables.configChallengeMode
        where Tables.configBattleChallengeMode.All(battle => battle.battleInfoID != challenge.battleid)
            || Tables.configChallengeMission.GetConfigByID(challenge.challengeid) == null
            || challenge.star_nightmare > Tables.configUpgradeItem.GetMaxLevelByIdConfig(challenge.gunid)
        select $"challenge {challenge.ID} refers to a missing battle, goal or gun level");

    [Fact]
    public void Zombies_wear_only_existing_equipment() => AssertNoFaults(
    [
        .. from zombie in Tables.configZombie
           from item in new[] { zombie.hatId, zombie.shieldId }
           where item != 0 && Tables.configEquipment.GetEquipmentItem(item) == null
           select $"zombie {zombie.zombieId} wears the unknown item {item}",
        .. from item in Tables.configEquipment
           let folder = item.EquipmentType switch { 1 => "Hat/", 4 => "Shield/", _ => null }
           where folder != null && Resources.FindFile($"Prefab/Equipment/{folder}{item.SourceName}", ".glb") == null
           select item.SourceName,
    ]);
}
