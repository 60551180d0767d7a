namespace Pallmere.Design;

/// <summary>Defines the landmarks. Every paid step needs a fitting, which the player only gets in the story.</summary>
internal sealed class LandmarksSheet : ISheet
{
    public void Write()
    {
        foreach (var fitting in (Key[])[Screws, Glue, Mortar])
        {
            Item(fitting, ZoneArchetype.ResourceType, Special)
                .In(Group.MergeTwoVisualProgressionResource, Group.MergeTwoOrderReward)
                .Worth(40)
                .Unsellable();
        }

        Landmark(Landmarks.Windmill, level: 1, Wilma, Screws, Places.HazelGap, EndQuestC1S1, producer: null,
            [2 * WoodLogs, 2 * Stones], [1 * Plank, 3 * Stones, 1 * Plank], [4 * Wheat, 1 * Plank, 1 * Bread]);
        Landmark(Landmarks.Waterwheel, level: 6, Anton, Glue, Places.Chalkstep, EndQuestC1S2, Chains.Hamper,
            [4 * Stones, 3 * Plank], [1 * Beam, 6 * Stones, 2 * Cream], [4 * Plank, 2 * Beam, 1 * Butter]);
        Landmark(Landmarks.VillageOven, level: 10, Odile, Mortar, Places.ReedlightFen, EndQuestC1S3, Chains.Pot,
            [8 * Stones, 6 * Clay], [2 * Bricks, 1 * Beam, 8 * WoodLogs], [1 * Tiles, 1 * Cake, 6 * Sand]);
        Landmark(Landmarks.SailLoft, level: 14, Ferris, Screws, Places.BellwetherTop, EndQuestC1S4, Chains.SewingBasket,
            [12 * Stones, 6 * Plank], [2 * Beam, 1 * Glass, 3 * HayBale], [1 * Tiles, 1 * Canvas, 10 * WoodLogs]);
    }

    /// <summary>
    /// Declares a landmark with its unlocking, a level for each list of materials, and a free step for the piece that comes back from the
    /// stage.
    /// </summary>
    private static void Landmark(
        Key key, int level, Key keeper, Key fitting, EntityId stage, EntityId lastQuest, Chain? producer, params ZoneIntData[][] materials)
    {
        ZoneIntData[] basePrice = [15 * level * SoftCurrency, 1 * fitting];
        List<IEnumerable<ZoneIntData[]>> costs =
            [[basePrice], .. materials.Select(steps => steps.Select(material => (ZoneIntData[])[.. basePrice, material])), [[]]];

        Thing(key, ZoneArchetype.ProgressionBuilding, size: (12, 12)).Level(level).Height(6).With(new ZoneConstructionLevelsWithStepsConfig
        {
            Levels = [.. costs.Select(LevelOf)],
            ExplorationStageId = stage,
            ExplorationStageRequiredQuest = lastQuest,
            Npc = keeper,
        });

        ZoneConstructionStepsPerLevelConfig LevelOf(IEnumerable<ZoneIntData[]> steps, int index) => new()
        {
            Steps = [.. steps.Select(
                cost => new ZoneConstructionStepPerLevelConfig { RequiredMaterials = [.. cost], Rewards = RewardsOf(index) })],
            AfterUpgradeDialogType = Dialog($"{key}.level{index}.line", keeper),
        };

        // Unlocking the landmark adds a new producer to the merge board.
        List<ZoneIntData> RewardsOf(int index) =>
            index == 0 && producer != null ? [3 * level * CharacterXp, 1 * producer[1].Key] : [3 * level * CharacterXp];
    }
}
