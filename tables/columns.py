"""The columns of every table, in the order of the fields of its record in src/Game/Config."""

# Columns that several tables share. "a b:i; c:t" are two columns of type i and one of type t. Types: b us u unsigned 8, 16, 32 bit; s i l signed 16, 32,
# 64 bit; f float; B boolean; t text; e name of an enum member. "=x" is the value of an empty cell; without it the cell must be filled.
OFFER = ("id curUserType:i; name title1:t; posX1 posY1:f; color1:t; size1:i; title2:t; posX2 posY2:f; color2:t; size2:i; "
         "title3:t; posX3 posY3:f; color3:t; size3:i; title4:t; posX4 posY4:f; color4:t; size4 nextPromo userType1 userType2:i; "
         "lifeTime_ alertTime delayTime:l; repeat:i; timePerRepeat:t")
PACK = ("index promoType:b; posX posY:f; sizeX sizeY:i; purchaseId:s; name:t; balanceUserType:i; price:f; fakePrice:t; "
        "fPosX fPosY:f; fColor:t; fSize:i; hasArrow:B; aPosX aPosY aScale:f; label1 dim1:t; posX1 posY1:f; color1:t; size1:i; "
        "label2 dim2:t; posX2 posY2:f; color2:t; size2:i; hasOffer:B; offerStr:t; buyTimes:i; bgExt:t; highlightText highlightItem:B; "
        "highlightItemX highlightItemY:f; hasBandroll:B; bandrollText:t; highlightItem2:B; highlightItem2X highlightItem2Y:f; "
        "nameColor:t; priceX priceY:f; priceColor:t; priceSize:i; timerColor:t; timerX timerY:f; timerSize:i")
ITEM = ("index packID:b; item type icon:t; amount totalGold:i; scale posX posY:f; label1:t; posX1 posY1:f; color1:t; size1:i; depth1:i=0; "
        "label2:t; posX2 posY2:f; color2:t; size2:i; depth2:i=0; hasExclusive:B; exImage:t; exScale exPosX exPosY:f; exDimW exDimH:i; exDepth:i=0; "
        "labelDes:t; desScale desPosX desPosY desRotX desRotY desRotZ:f; desAlign:i; desColor:t; desSize:i; desArrowPosX desArrowPosY:f; "
        "hasEventLabel:B; eventName:t; isShow:B; fakeAmount:i; fakeAmountX fakeAmountY:f; redLineSize:i; extraIcon:t; label1FontStyle label2FontStyle:i")
SKIN = ("index:i; indexInShop:us; nameID hintID:i; detailID:t; numOfPart:us; inChallengeMode:b; clipSizeExt:us; criticalRateBonus:f; headShotRate:b; "
        "flashEffectColor bulletTrailColor:t; fireRateBonus accuracyRateBonus iceBulletRate:f; freezeTime:b; headshotCashBonus:i; "
        "buffStarLevel penetrateBonus:b; damageBonus:f")
DAILY_QUEST = "index questType:i; descId:us; objId counter:i; rate:s; useRank:b; money:i; gold:s; moneyBonus:i; goldBonus:s"
TUTORIAL_STEP = ("step idControl useCount delay isPause isShowNext:b; sideText sideFinger sideBtnNext:t; showNextScene isWaitSignalNPC:b; stringTip image des:t")
REMINDER = "index:i; title:t; time rewardGold rewardCash:i"
BATTLE = ("battleInfoID:i; difficultInfo difficultByLevel suggestGun:b=0; suggestGunLevel:b=3; idPosition:b=0; gamemoney paymoney:i=0; type:t; desID:i=0; "
          "id_NameIconMap:b=0; bossID:us=0; strSetZombie:t; missionID:i=0; timeRelaxPerWave:f=0; giftInWave numberGiftInWave:t; "
          "powDamageReceived numberEnvironment:i=0; biasReward:us=0; biasHealthZombie:f=0; lightmap minbattleonmap HealthStone:i=0; "
          "FuelDamage IDZombiePreview PlayerPos SpawnV2 PhysicObjects:us=0; ChallengeId:us=1")
MISSION = ("ID:us; Mission:i=0; Wave Alert:b=0; IDZombie:us=0; Number Position:b=0; Speed timeWaitingSpawn:f=0; maxZombies:b=0; timeDelay:f=0; "
           "strAction:t; spawnImmediately:b=0; highlightColor:t; baseScore:i=0; bonusForAR:b=0")
HEALTH_FACTOR = "ID:us; Mission:i=0; FromWave ToWave:b=0; BiasHealth:f=0"
RANDOM_REWARD = "Id Option Rate IdItem:b; ItemName:t; GunId:b; Number:i"
GUN = ("idItem:i; idName:us; levelUnlock:s; picName:t; maxDMG maxACC maxCLIP range stability zoomSight recoil:us; shootType:B; price:i; priceType:b; priceSale:us; "
       "isDefault:b; idDes priceUnlock:us; priceTypeUnlock:b; timeReload powerRate goldSkinTotalPieces:i")
CROSSBOW_TARGET = ("DesignId ObjectId:i; PosX PosY PosZ TargetX TargetY TargetZ RotX RotY RotZ Scale:f; HP:i; StartFrom Duration Speed:f; MiniCamera:B; "
                   "CPosX CPosY CPosZ CRotX CRotY CRotZ:f")
ZOMBIE = ("zombieId:i; zombieType:us; name:t; totalHP headHP bodyHP lArmHP rArmHP lLegHP rLegHP damage attackSpeed:i; hatId shieldId:us; strLocalScale:t; "
          "giftPercent endurance:f; armor:i; speedRegenArmor rightAimBoss:f")
ANIMATION_SETS = ("Walk", "Crawl", "BringShield", "CrawlCeiling", "Boss", "Dog", "Desmodus", "Boomer", "Troll", "Toad", "Butcher", "Scientist")

# path of a table below content/: its columns
COLUMNS = {
    "Config/Animation/Variables": "name type:t",
    **{f"Config/Animation/{name}_Animations": "id:i; name fileName wrapMode:t; layer:i" for name in ANIMATION_SETS},
    **{f"Config/Animation/{name}_States": "id:i; name:t; animID:i; type:t" for name in ANIMATION_SETS},
    **{f"Config/Animation/{name}_Transitions": "id sourceStateID destStateID:i; condition playMode:t; fadeLength:f" for name in ANIMATION_SETS},

    **{"Config/" + name: BATTLE for name in (
        "Map/ConfigBattleUpBurningTown", "Map/ConfigBattleSniper", "Map/ConfigBattleChallengeMode", "Map/ConfigBattleGunTrial",
        "CroosbowMission/ConfigBattleCrossbowTrialTarget", "CroosbowMission/ConfigBattleCrossbowTrialZombie",
        "CroosbowMission/ConfigBattleCrossbowTrialBullseye")},
    "DataEvents/Frankenstein/SubEvent_ConfigBattle": BATTLE,
    **{"Config/" + name: MISSION for name in (
        "Map/ConfigMission", "Map/ConfigMission2", "Map/ConfigMissionSniper", "Map/ConfigMissionEndless", "Map/ConfigMissionAR",
        "CroosbowMission/ConfigMissionCrossbowTrialZombie")},
    "DataEvents/Frankenstein/SubEvent_ConfigMission": MISSION,
    "Config/Map/ConfigMissionEndlessBiasHealth": HEALTH_FACTOR,
    "Config/Map/ConfigMissionARBiasHealth": HEALTH_FACTOR,
    "Config/Map/ConfigMissionEndlessReward": "Wave FirstRewardGold RewardCash:i",
    "Config/Map/ConfigMissionEndlessRewardRandom": RANDOM_REWARD,
    "Config/Map/ConfigMissionEndlessRewardRandomOpt2": RANDOM_REWARD,
    "Config/ConfigCombo": "ID from:b; Description:t; gold sound:us",
    "Config/ConfigMoneyHeadShot": "ID fromRank gold:b",
    "Config/Map/ConfigBossOnMapByLevel": "level levelPlayer battleInfoID:b",
    "Config/Map/ConfigChallengeMode":
        "ID:i; gunid:us; battleid:i; challengeid:us; star_easy star_normal star_hard star_nightmare reward_easy reward_normal reward_hard reward_nightmare:b; "
        "healthbias_easy healthbias_normal healthbias_hard healthbias_nightmare:us",
    "Config/Map/ConfigChallengeMission": "ID:i; challengetype:b; count:i; zombie:us; victimenameid failedcondition failedconditionparam:i",
    "Config/Map/ConfigPlayerPosition": "PlayerPosId SceneId PosIndex:us; PosX PosY PosZ RotateMinX RotateMaxX RotateMinY RotateMaxY PlayerY SwitchL SwitchM SwitchR:f",
    "Config/Map/ConfigEnvironmentPosition": "ID IDScene:us; pX pY pZ:f; iTypeEnviroment:i",
    "Config/Map/ConfigSceneRotate": "IDScene:us; minX maxX minY maxY PlayerY:f",
    "Config/Map/ConfigSwitchDirection": "IDMap:i; L M R:f",
    "Config/Map/ConfigVictimOnMap": "Id VictimId MissionId:i; PosX PosY PosZ HPBias:f",
    "DataEvents/MapDecor/ConfigDecor": "decorID:i; decorName:t; mapID:i; mapName:t; posX posY posZ:f",
    "Config/Effect/ConfigEff": "id:us; type path des:t; num:b",
    "Config/CroosbowMission/ConfigMissionCrossbowTrialTarget": CROSSBOW_TARGET,
    "Config/CroosbowMission/ConfigMissionCrossbowTrialBullseye": CROSSBOW_TARGET,
    "Config/CroosbowMission/CrossbowObject": "ObjectId:i; ObjectName:t; Score:i; spritename:t",
    "Config/CroosbowMission/CrossbowZombieScore": "ZombieType Score:i",

    "Config/Zombie/ConfigZombie": ZOMBIE,
    "DataEvents/Frankenstein/SubEvent_ConfigZombie": ZOMBIE,
    "Config/ZombieBehavior/ZombieBehavior": "Id Behavior:i=0; Target:t; Param:f=0; EndAction:i=0; ChangeBehaviorTrigger:t",
    "Config/ZombieBehavior/ZombieChangeBehaviorCondition": "Id Condition:i; Param:f",
    "Config/ZombieBehavior/ZombieTargetPositionOnMap": "Id:i=0; Name:t; PosX PosY PosZ:f=0; Radius:f=1",
    "Config/ZombieBehavior/ConfigVictim": "Id:i; Name:t; HP:i; Radius:f",
    "Config/ConfigInfoZB": "TypeZombie:b; HaveHat HaveShield:b=0; IdString:s; des:t",
    "Config/ConfigEquipment": "EquipmentId:us; EquipmentType:b; SourceName:t; Hp Damage:us",

    "Config/AllItem/ConfigWeapon_4.15": GUN,
    "Config/AllItem/ConfigWeaponSniper": GUN.replace("levelUnlock:s", "levelUnlock:b").replace("goldSkinTotalPieces", "totalPieces"),
    "Config/AllItem/ConfigWeaponAnimation":
        "id:i; modelName handIdle handShootStart handShootIdle handShootEnd handReload handThrowGrenadeStart handThrowGrenadeIdle handThrowGrenadeEnd handChangeGunUp "
        "handChangeGunDown handSniperLoad handSniperZoomIn handSniperZoomOut:t; hpX hpY hpZ hrX hrY hrZ hsX hsY hsZ:f; "
        "gunIdle gunShootStart gunShootIdle gunShootEnd gunReload gunChangeGunUp "
        "gunChangeGunDown gunSniperLoad gunSniperZoomIn gunSniperZoomOut:t; gpX gpY gpZ grX grY grZ gsX gsY gsZ:f; "
        "soundShootStart soundShoot soundShootEnd soundReload soundLoad:i; FlashEffect:t; bulletSpeed:f; FlashEffectColor:b; "
        "AnimCamShotStart AnimCamShot AnimCamShotEnd:t",
    "Config/AllItem/ConfigUpgradeWeapon":
        "idItem:b=0; level lockUpByRank damage:i=0; maxClip:us=0; price:i=0; priceType:b=0; fireRate:us=0; radius radiusCast:f=0; "
        "gunType gunEffect angle bulletCount dameTaken fatalPercent:b=0; progressShow:t; ammoPrice:us=0; ammoPriceType alphaUpRadius alphaDownRadius:b=0; "
        "canHoldBtnToFire:B=False; penetrateLimit:b=0; armorPiercing:B=False; trailSize:f=0; ragdollPercent:i=100; ragdollDistance:b=0; ragdollForce:f=0; typeTarget:e; "
        "spriteCenter spriteUp upLocalY spriteUpRight upRightLocalY:b=0; SoLuongDanTangOH100:i=100; GiaSuaSungOH100:u=100; ThoiGianNguoiOH100:i=100; DamageDesOH:t; "
        "instantKillOnHeadRate instantKillOnBodyRate iceBulletRate arrowVelocity arrowSpeedRatio arrowSize arrowTrailSize:f=0",
    "Config/AllItem/ConfigUpgradeWeaponLoopInfi": "idItem:b; price damage param1 param2:i; param3 param4:b; SoLuongDanTangOH100 GiaSuaSungOH100:i",
    "Config/AllItem/ConfigWeaponUpgradeEffect":
        "idItem:i; picName:t; timeprocess:us; finaleffectx finaleffecty finaleffectscalex finaleffectscaley finaleffectscalez "
        "smokeeffectx smokeeffecty smokeeffectscalex smokeeffectscaley smokeeffectscalez:i",
    "Config/AllItem/ConfigPlayerArmor": "ID:i; name:t; price iTypePrice armor:i; image:t; treeUpgrade:i",
    "Config/AllItem/ConfigUpgradeArmor": "level:i; treeUpgrade:b; valueArmor percentReduce:i; priceType:b; price:i",
    "Config/ConfigSkillSpAb": "skillId tree branch leaf level:b; totalDam:i; areaOfEffect:us; numChain timeAlive damPerSecond specialEff:b; HP:us; isDefault:i=0; des:t",
    "Config/ConfigSkillSpAbEff": "Type:b; Folder Step1 Step2 Step3 Step4 Step5 Step6:t",

    "Config/Map/ConfigPosition": "idPosition Pos:b; type:t; idScene nameIDAtPos:us; picAtPos highlight:t; highlightPosX highlightPosY:f=0",
    "Config/Map/ConfigIconOnMapUI": "iconID:b; funcAction type iconName:t",
    "Config/Map/ConfigDefaultIcon": "id iconID:b; nameMapID:s; idPosition:b",
    "Config/ConfigLoadingTip": "ID Percent GunId:b",
    "Config/Tutorial/ConfigTutorial": TUTORIAL_STEP,
    "Config/Tutorial/ConfigTutorial2": TUTORIAL_STEP,
    "Config/Tutorial/ConfigTutorialSniper": TUTORIAL_STEP,
    "Config/Notification/DailyNotification": REMINDER,
    "Config/Notification/RecallNotification": REMINDER,
    "Config/Ads/ConfigLimitAds": "adsLimitID adsLimitValue:i",
    "Config/TapjoyKey": "paramId:b; name key:t",
    "Config/ConfigABTestRankSystem_4.12": "Type:t; EndlessRank ChallengeRank DailyQuestRank MaxGunLevel:i; UpgradeGunPopup:B",

    "Config/LootBox/LootBox": "Type:b; DropRate:i; TimeOpen SkipMinsPerGold:us; RewardCash RewardGold RewardBoost RewardConsumable RewardSkinPart:t",
    "Config/ConfigLevelUp": "level idNameRank:b; gameMoney:i; payMoney boostID:b; iconName:t; boostNum:b",
    "Config/Rank/ConfigRankIcon": "ID:b; back1 back2 icon1 icon2 icon3 icon4 icon5:t; obIndexNeo:b=0; adjustY:f=0",
    "Config/Map/ConfigGiftReward": "ID Type:b; value:us; percent:f",
    "Config/Map/ConfigGiftRewardHome": "ID Type:b; value:us; percent:f",
    "Config/Map/ConfigLuckyMissionGift": "ID Type value:b; number:i; percent:f",
    "Config/TimingGift/TimingGiftItems":
        "idItem spinPanelID:b; iconName:t; amount:i; colorID:b; giftType:t; giftTypeId:s; freeSpinRate0 freeSpinRate1 goldSpinRate0 goldSpinRate1:f",
    "Config/TimingGift/TimingGiftBonusRulev2": "numSpin rewardtype rewardvalue:i; icon:t",
    "Config/TimingGift/TimingGiftFreeTime": "id timeToSpin:i",
    "Config/DailyBonus/ConfigDailyBonus": "day type:b; icon:t; num:b",

    "Config/Quest/ConfigQuest":
        "questId:i; descId:us=0; questType:b; _counter:i; idObject:s=-1; idObjectName:us=0; skull:b=1; loop:i=0; "
        "battleSkip:i; costSkip:us; idBoost:b=0; iconBoost:t; numBoost:us=0",
    "Config/Quest/ConfigQuestMission": "missionId:i; numberOfSkull:b; totalReward:i",
    "Config/Quest/ConfigQuestType": "questType:b; typeName desc:t; questHintIDString:b",
    "Config/Quest/ConfigDailyQuest_0Default": DAILY_QUEST,
    "Config/Quest/ConfigDailyQuest_1Easy": DAILY_QUEST,
    "Config/Quest/ConfigDailyQuest_2Normal": DAILY_QUEST,
    "Config/Quest/ConfigDailyQuest_3Hard": DAILY_QUEST,
    "DataEvents/ConfigEventQuest": DAILY_QUEST.replace("descId:us", "descId:i"),
    "Config/ConfigAchievement":
        "achievementId:i; nameId descId:us; objectiveType:b; _counter _counterIOS:i; IdObject:b=0; IdObjectName:i=0; IdGoogleAchi:t; "
        "rewardGold:b; iconName:t; skull:b; isFeedFB:B=False; feedFBPayMoney loop:i=0",

    "DataEvents/ConfigWeaponSkin": "picName:t; " + SKIN,
    "DataEvents/ConfigHandSkin": "handID:i; picName matName:t; " + SKIN,
    "DataEvents/ConfigWeaponSkinConvert": "picName:t; index toGold:i",
    "DataEvents/ConfigSkinForSale": "picName:t; skinIndex price pricesaleoff:i; group strtimestart strtimeend strtimeforavailable:t",

    "Config/Recommend/Payment/ConfigBasicGamePack":
        "index:b; value:i; oldValue:i=0; fakePrice:t; typeA:b; Price newPrice:f; priceType:b; paymentType:s; paymentParam:i=0; paymentIdx bonus:s; "
        "bonusText icon:t; tagIndex:b; idText iOSValue:i=0; iOSPrice iOSNewPrice:f=0; iOSBonus:s=0; "
        "wp8Value:i=0; wp8Price wp8NewPrice:f=0; wp8Bonus:s=0; nIAID:t; nIAValue nIAPrice nIANewPrice:i=0; nIABonus:s=0",
    "Config/Recommend/Payment/ConfigProduct": "id:t; item:e; cents:i=-1; order:b=0; dollars:f=0; gives family testers:e; contents:t; sale:e; reported:t",
    "Config/Recommend/StarterPack_v2/ConfigRomoRuleFUser": "promoID:b; gunPicMin gunPicMax:t; rankMin rankMax nextID_Bought nextID_Ignored:i",
    "Config/Recommend/StarterPack_v2/ConfigRomoRulePUser": "promoID:b; gunPicMin gunPicMax:t; rankMin rankMax nextID_Bought nextID_Ignored:i",
    "Config/PromoPack/ConfigFirstPurchaseItems": "index:b; item type icon:t; amount:i; scale:f",
    "Config/PiggyBank/ConfigPiggyBankInfo": "PigLevel GoldPerStep GoldMax:i; ShowingSteps:t; ShowingStepDistance ShowingDayDistance PurchaseID:i; Price:f",
    "Config/Recommend/TriggerPack/ConfigTriggerRank": "index:b; namePack:t; rank packID packIDBackup:i",
    "Config/Recommend/TriggerPack/ConfigTriggerMission": "index:b; namePack:t; missionMin missionMax packID packIDBackup:i",

    "Config/Quest/ConfigGunTrainMission": "id missionMin missionMax gunId:i=0",
    "Config/Quest/ConfigGunTrainMissionDetail": "gunId:i=0; gunName:t; battleMin battleMax:i=0",
    "Config/CroosbowMission/EventGunTrialRandForm1": "RandId:us; RandName:t; ItemRequired:i",
    "Config/CroosbowMission/EventGunTrialRandForm2": "RandId:us; RandName:t; ItemRequired:i",
    "Config/CroosbowMission/EventGunTrialRewardForm1": "Id RankId RewardId:us; Number:i; percent:us",
    "Config/CroosbowMission/EventGunTrialRewardForm2": "Id RankId RewardId:us; Number:i; percent:us",
    "Config/CroosbowMission/ConfigForm3GachaBox":
        "BoxType:i; bannersprite boxsprite boxopensprite:t; freebytime freebykillzombies pricegold pricetoken maxfree zombiestepbystep maxzombie:i",
    "Config/CroosbowMission/ConfigForm3GachaReward": "id boxid opentype opentime rewardid min max rate:i",
    "Config/CroosbowMission/CrossbowBullseyeRewardInfo": "ColorId:i; Color Type Rate Amount:t",

    "DataEvents/Configs/EventForm1_Controller": "index:i; name:t; tokensNeed bigWinInloop:i",
    **{f"DataEvents/Configs/EventForm1_PercentRewards{box}":
       "index rewardId percentDrop_freeUser percentDrop_freeUser_plus percentDrop_paidUser percentDrop_paidUser_plus "
       "percentDropBigWin_freeUser percentDropBigWin_freeUser_plus percentDropBigWin_paidUser percentDropBigWin_paidUser_plus:i"
       for box in ("Normal", "Epic")},
    **{f"DataEvents/Configs/EventForm1_PercentRewardsValue{box}":
       "index rewardId pctDropNormal4FreeUser pctDropNormal4PaidUser valueDropNormal pctDropBigWin4FreeUser pctDropBigWin4PaidUser valueDropBigWin:i"
       for box in ("Normal", "Epic")},
    "DataEvents/Configs/EventForm2_Rank": "RandId:us; RandName:t; ItemRequired:i",
    **{f"DataEvents/Configs/EventForm2_Rewards{event}": "Id RankId RewardId:us; Number:i" for event in ("", "Boss")},
    "DataEvents/Configs/EventEquip": "EquipId:us; MeshName MaterialName:t; ColliderPosX ColliderPosY ColliderPosZ ColliderSizeX ColliderSizeY ColliderSizeZ:f",
    "DataEvents/Configs/EventEquipDetail": "Id EquipId ZombieId:us; PosX PosY PosZ RotX RotY RotZ ScaleX ScaleY ScaleZ:f",
    "DataEvents/Configs/EventSkin": "ZombieId:us; SkinName:t",
    "DataEvents/Configs/ConfigEventObjectPosition": "ID IDScene:us; pX pY pZ:f; iTypeEnviroment:i",
    "DataEvents/Frankenstein/SubEvent_Reward": "RankId:us; Score:i; RewardId:us; Number:i",
    "DataEvents/Frankenstein/SubEvent_ConfigBattleBiasHealth": "idItem:i; Name:t; BiasHealth:i",
    "DataEvents/Frankenstein/SubEvent_Skin":
        "ZombieId:i; HeadMesh HeadMaterial SkinMaterial SkinMesh:t; SkinMeshNumOfMaterial:i; SkinMeshBone:t; "
        "PosX PosY PosZ RotX RotY RotZ ScaleX ScaleY ScaleZ:f",
}

# Each kind of offer has three tables: offers, their packs, and the items in the packs.
OFFERS = ["Config/Recommend/" + name for name in (
    "Payment/ConfigGold", "Payment/ConfigGameMoney", "Payment/ConfigItem", "Payment/ConfigBoost", "Payment/ConfigSuggestionCash",
    "TriggerPack/ConfigTrigger", "StarterPack_v2/ConfigPromoV2FUser", "StarterPack_v2/ConfigPromoV2PUser", "ChallengePack/ConfigChallenge",
    "StaticSelling/ConfigSelling", "PiggyBank/ConfigPiggyBank",
    *("EventPack/" + form + "ConfigSpecialOffer" for form in ("", "Form2", "FreeUser_", "PaidUser_", "Loop1_", "Loop2_", "Loop3_", "Loop4_", "Loop5_")))]
OFFERS += ["DataEvents/" + name for name in ("ConfigEvent", "ConfigMonkeyEvent", "ConfigEventSkin", "ConfigEventSkinSaleOff", "ConfigEventEquipment")]
OFFER_TABLES = [(name, name + "Packs", name + "PacksItems") for name in OFFERS]
PERMANENT_OFFER_TABLES = tuple("Config/Recommend/PermanentPack/Config" + name + "4_15" for name in ("Permanent", "PermanentPacks", "PermanentPacksItems"))
OFFER_TABLES.append(PERMANENT_OFFER_TABLES)
for offers, packs, items in OFFER_TABLES:
    COLUMNS[offers], COLUMNS[packs], COLUMNS[items] = OFFER, PACK, ITEM


def columns(path):
    """The columns of a table as (name, type, value of an empty cell or None)."""
    result = []
    for group in COLUMNS[path].split("; "):
        names, kind = group.rsplit(":", 1)
        kind, _, default = kind.partition("=")
        result += [(name, kind, default or None) for name in names.split()]
    return result
