/*
 * Asks the encounter data how far the player has come with a wild animal, and runs the child for
 * that step. An unsolved encounter leads to research, a solved one with its reward still there
 * leads to collecting, and the rest lead to the solved state. A child that succeeds returns to the
 * choice, so progress is read from the simulation and not kept here.
 */
namespace Pallmere.Game.Farm;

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
        // This transition has no condition, so it has to stay last as the fallback.
        choice.Transition().Target(editor.State("Solved").NestWithResult(Solved, choice, fail));
        // Research by this event moves on even if the child hasn't finished.
        research.EventDelayed<ZoneAnimalEncounterResearchedEvent>(message => message.Animal == EntityId).Target(choice);
    }
}
