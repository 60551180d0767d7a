using static Pallmere.Pipeline.TemplateToolQuestGoalType;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public const Key FallenStar = IT_FallenStar_MSE;
    public static readonly Key Stardust = NewKey(), Moonshell = NewKey(), StarSpot = NewKey(), StarCrater = NewKey(), MoonClam = NewKey();
    public static readonly Key StarGate = NewKey(), Spyglass = NewKey(), StarBoost = NewKey();
    public static readonly Key Skyglass = NewKey(), SkyCrystal = NewKey(), StarHarp = NewKey();
    public static readonly Key Deco_StarHarp = NewKey(), Deco_Orrery = NewKey();
}

/// <summary>
/// The multi-stage event. Fallen stars build a gate to the next isle, and a harp on the third isle returns them to the sky. Achievements
/// give stardust, which fills the task board. Clearing everything costs 1,000 energy, which is a large part of a week's.
/// </summary>
internal sealed class StarfallSheet : ISheet
{
    private const string Name = "StarfallIsles", Landing = "StarLanding", Lagoon = "StarLagoon", Crown = "StarCrown";
    private const int NoOffer = -1;

    private static EntityId[] Isles => [IdOf(Landing), IdOf(Lagoon), IdOf(Crown)];

    private static (int Shells, ZoneIntData Goods)[] Parcels => [(2, 10 * Energy), (2, 80 * SoftCurrency), (4, 1 * Fertilizer)];

    public void Write()
    {
        DeclareKeys();
        Stage(Name, default, Event).With(new ZoneEventMilestonesRewardConfig { FinalRewards = [15 * HardCurrency] });
        Schedule(IdOf(Name), Key.MultiStageEvent);
        WriteGateIsle(Isle(Landing, StarfallMaps.Landing, StarGate), ground: Clear(3, TallGrass), next: Lagoon);
        WriteGateIsle(Isle(Lagoon, StarfallMaps.Lagoon, StarGate), ground: Clear(2, ReedBed), next: Crown);
        Isle(Crown, StarfallMaps.Crown, StarHarp);
        Templates(Name, WriteCrown);
        WriteRules(IdOf(Name));
    }

    private static void DeclareKeys()
    {
        Declare(Key.MultiStageEvent, ZoneArchetype.EventClassificationType);
        Declare(MultiStageEventRankingPoints, ZoneArchetype.RankingPointsType, Group.RankingPoints);
        Declare(Stardust, ZoneArchetype.MultiStageEventTaskBoardProgress, Group.UserResources);
        foreach (var find in (Key[])[FallenStar, Moonshell])
            Resource(find).Gathered(energy: 2).StoredIn(Special).Unsellable();

        Obstacle(StarSpot, (2, 2), energy: 18, 1 * FallenStar).Height(0.7f);
        Obstacle(StarCrater, (3, 3), energy: 36, 3 * FallenStar).Height(1.1f);
        Obstacle(MoonClam, (2, 2), energy: 18, 2 * Moonshell).Height(0.6f);
        // The gate is built in one step, because the rules count each step as an opened gate.
        Thing(StarGate, ZoneArchetype.MiniProject, (7, 4)).In(Group.StarGate).Height(3.6f)
            .BuiltInSteps(rewardOfEach: 90 * CharacterXp, [10 * FallenStar, 4 * Stones, 4 * DryTwigs]);
        Thing(Spyglass, ZoneArchetype.StageResourceLootBoostBuildingType, (3, 3)).Height(2);
        LootBoost(StarBoost, at: Spyglass, percent: 100, minutes: 10, 4 * Moonshell, Isles, [FallenStar]);
        Ornament(Deco_StarHarp, size: (6, 6), price: 30000, level: 26);
        Ornament(Deco_Orrery, size: (3, 3), price: 20000, level: 25);
    }

    private static StageDraft Isle(string name, string drawing, Key site) =>
        WildStage(name, default, ZoneStageType.MultiStageEventStage, drawing,
                ('f', StarSpot), ('F', StarCrater), ('h', MoonClam), ('k', SkyCrystal), ('Y', Spyglass), ('3', SilverChest),
                ('S', Placed(site, "Site", step: 0)))
            .Weather(Dusk)
            .Edit(meta => meta.Theme = AssetVariation.Sea);

    private static void WriteGateIsle(StageDraft isle, Goal ground, string next)
    {
        var first = Errand("Ground", ground, 15 * Energy).OnEntering(IdOf(isle.Name));
        // The gate can't be built before this quest is completed, so that no star is spent before it is counted.
        var stars = Errand("Stars", Have(8, FallenStar), 20 * Energy).After(first).Unlocks(isle["Site"]);
        Errand("Gate", Repair(StarGate, isle["Site"]), 200 * SoftCurrency).After(stars).GuidesTo(isle["Site"]).Unlocks(IdOf(next));

        isle.Achievement("Spots", amount => Clear(amount, StarSpot), (2, 10 * Stardust), (6, 20 * Stardust))
            .Achievement("Clams", amount => Clear(amount, MoonClam), (1, 10 * Stardust), (3, 20 * Stardust));

        QuestDraft Errand(string quest, Goal goal, ZoneIntData reward) =>
            isle.Quest(quest, goal).By(Ilo).Gives(reward).Edit(x => x.Skin = ZoneQuestSkin.MultiStageEvent);
    }

    private static void WriteCrown(TemplateToolMseDataContainer all)
    {
        var glass = all.Add(
            new TemplateToolResource { Name = "Skyglass", HardCurrencyConversion = new(2, 2, 1), EnergyCost = 2 },
            new TemplateToolResource.TemplateData(nameof(Skyglass), "Skyglass", "Sand that a star has landed on."));
        var crystal = all.Add(
            new TemplateToolCollectable { Name = "Sky crystal", Loot = new([new(glass, 2), Of(24 * CharacterXp)], OverrideEnergyValue: 24) },
            new TemplateToolCollectable.TemplateData(nameof(SkyCrystal), "Sky crystal", new(2, 2)));
        var harp = all.Add(
            new TemplateToolMiniProject
            {
                Name = "Star harp",
                ConstructionSteps =
                    [Step([new(glass, 6), Of(4 * Stones)]), Step([new(glass, 6), Of(3 * FallenStar)]), Step([new(glass, 8)])],
            },
            new TemplateToolMiniProject.TemplateData(nameof(StarHarp), "Star harp", "Plays the stars back into the sky.", new(6, 6)));

        all.Stages.Add(all.Add(
            new TemplateToolMseStage
            {
                Name = Crown,
                Areas =
                [
                    new([Quest("Glass", new(ResourceCollected, new(glass, Amount: 12)), 20 * Energy),
                        Quest("Summit", new(HasUnveiled, new(harp, Amount: 1)), 20 * Energy)]),
                    new([Quest("Harp", new(HasBuilding, new(harp, Amount: 1)), 1 * Deco_StarHarp)]),
                ],
                EventMilestoneTiers =
                [
                    new([Achievement("Crystals1", new(TemplateToolQuestGoalType.QuestActionClearItem, new(crystal, Amount: 4)), 20)]),
                    new([Achievement("Crystals2", new(TemplateToolQuestGoalType.QuestActionClearItem, new(crystal, Amount: 6)), 40)]),
                ],
            },
            new TemplateToolMseStage.TemplateData(Crown)));

        static TemplateToolZoneInt Of(ZoneIntData amount) => new(Existing(amount.ZoneType), amount.Value);

        static TemplateToolConstructionStepData Step(List<TemplateToolZoneInt> materials) => new(materials, Of(40 * CharacterXp));

        // The texts for the player are in the language files, under the names of the templates.
        TemplateToolQuest Quest(string name, TemplateToolQuestGoalData goal, ZoneIntData reward) => all.Add(
            new TemplateToolQuest { Name = name, Goal = goal, Rewards = [Of(reward)] },
            new TemplateToolQuest.TemplateData(Hidden: false, name, name, Existing(Ilo), name));

        TemplateToolEventMilestone Achievement(string name, TemplateToolQuestGoalData goal, int stardust) => all.Add(
            new TemplateToolEventMilestone { Name = name, Goal = goal, Reward = Of(stardust * Stardust) },
            new TemplateToolEventMilestone.TemplateData(name, name));
    }

    /// <summary>The task board and the ferryman's shop have the id of the event, because the screens use it to find them.</summary>
    private static void WriteRules(EntityId id)
    {
        AddToEntity(new ZoneMultiStageEventConfig
        {
            EventId = id,
            Stages = [.. Isles],
            CollectableZoneType = FallenStar,
            EventTaskBoardMilestoneRewardsId = id,
            EventTaskBoardMainRewards = [1 * Deco_Orrery],
            EventQuestMainRewards = [1 * Deco_StarHarp],
            EnergyRankingPointConversionRate = new() { BatchSize = 1, ConversionRate = 1 },
            HardCurrencyRankingPointConversionRate = new() { BatchSize = 1, ConversionRate = 1 },
            RankingBracketSize = BracketSize,
            GlobalRankingBracketSize = BracketSize,
            RankingRewardRanges = RankPrizes([60 * Energy, 300 * SoftCurrency], [40 * Energy], [20 * Energy]),
            GlobalRankingRewardRanges = RankPrizes([5 * HardCurrency], [3 * HardCurrency], [1 * HardCurrency]),
            EndEventItemConversions = [IntoCoins(FallenStar, coins: 10), IntoCoins(Moonshell, coins: 5), IntoCoins(Skyglass, coins: 5)],
            ShopOfferId = "StarfallStars",
            ShopOfferResource = FallenStar,
            BuildingStagesScreenCloseShopOpenTriggers = [IdOf($"{Landing}/Site"), IdOf($"{Lagoon}/Site")],
        });
        AddToEntity(new ZoneMilestoneRewardsConfig
        {
            Id = id,
            ProgressType = Stardust,
            MilestoneRewards = StarSteps($"{Name}/task board",
                (10, 15 * Energy), (40, 200 * SoftCurrency), (70, 1 * Hourglass), (100, 40 * Energy), (140, 5 * HardCurrency),
                (180, 1 * Deco_Orrery)),
        });
        AddToEntity(new ZoneEndlessSaleConfig
        {
            Id = id,
            ShopOfferIdsByTier = [NoOffer],
            FreeRewardsByTier =
            [
                new()
                {
                    Rewards = [.. Parcels.Select(parcel => new RewardList { Rewards = [parcel.Goods] })],
                    Costs = [.. Parcels.Select(parcel => new CostsList { Costs = [parcel.Shells * Moonshell] })],
                },
            ],
        });
    }
}
