namespace Pallmere.Game.Farm;

/// <summary>Gives an animal its coat. A preview has the coat of the next animal.</summary>
public sealed class AnimalPatternStateChart : BaseStateChart
{
    public required BaseStateChart PatternApplied { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var apply = editor.State("ApplyPattern").NestWithResult(PatternApplied, success, fail);
        init.Transition().Target(apply);
        apply.Entry(ApplyPattern);
        apply.EventEffect<ZoneAnimalPatternChangedEvent>(message =>
        {
            if (message.ReferenceId == EntityId)
                ApplyPattern();
        });
    }

    private void ApplyPattern() => SceneObject.GetInChildren<AnimalPatternSwitcher>()?.ApplyPattern(EntityId.IsValid
        ? InfoService.Stage.Animal.GetPatternIndex(EntityId)
        : InfoService.Stage.Animal.GetAnimalTypeCount(WorldObject.ZoneType));
}

/// <summary>Selects the nearest animal of the same kind that has nothing to collect.</summary>
public sealed class SelectNextAnimalStateChart() : BaseSelectNextStateChart("SelectNextAnimalState")
{
    protected override void Act() =>
        SelectLater(() => OthersOfType(WorldObject.ZoneType).Where(animal => !InfoService.Stage.Animal.IsReadyToCollect(animal, Now)));
}

/// <summary>Selects the nearest empty trough for a hungry animal.</summary>
public sealed class SelectFeedingSlotStateChart() : BaseSelectNextStateChart("SelectFeedingSlotState")
{
    protected override void Act() => SelectLater(
        () => InfoService.Stage.AnimalFeed.GetEmptyFeedingSlotsForFeed(InfoService.Stage.Animal.GetFeedType(WorldObject.ZoneType), Now));
}

/// <summary>
/// Controls a wild animal. The player watches it and gets its reward, and after that it simply stays. The node only ends if a child fails.
/// </summary>
public sealed class AnimalEncounterStateChart : BaseOverlayStateChart
{
    public required BaseStateChart RequiresResearch { get; init; }

    public required BaseStateChart Collectable { get; init; }

    public required BaseStateChart Solved { get; init; }

    private IZoneAnimalEncounterDataProvider Encounters => InfoService.Stage.AnimalEncounter;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("EncounterStateChoice");
        var research = editor.State("RequiresResearch").NestWithResult(RequiresResearch, choice, fail);
        var reward = StateWithGoods(
            editor, "RewardAvailable", () => Encounters.GetRewards(EntityId).Select(static goods => goods.ZoneType));

        init.Transition().Target(choice);
        choice.Transition().Condition(() => !Encounters.IsEncounterSolved(EntityId)).Target(research);
        choice.Transition()
            .Condition(() => !Encounters.IsRewardCollected(EntityId))
            .Target(reward.NestWithResult(Collectable, choice, fail));
        choice.Transition().Target(editor.State("Solved").NestWithResult(Solved, choice, fail));
        research.EventDelayed<ZoneAnimalEncounterResearchedEvent>(message => message.Animal == EntityId).Target(choice);
    }
}
