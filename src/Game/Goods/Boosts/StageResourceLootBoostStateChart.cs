/*
 * Looks up the boost that the game design assigns to this building's type, then alternates between
 * two nested charts, depending on whether that boost is running. Both children and both boost
 * events lead back to StateChoice, which asks the stage info again instead of assuming the other
 * state. The success state is not used, so the chart loops until a child fails.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Game.Goods;

/// <summary>
/// Shows a bubble with the building's boost while the boost isn't running. When its child succeeds, it is started again. For a building
/// without a boost, nothing is shown.
/// </summary>
public sealed class StageResourceLootBoostStateChart : BaseOverlayStateChart
{
    private ZoneStageResourceBoostConfig _boostConfig;

    public required BaseStateChart BoostNotActive { get; init; }

    public required BaseStateChart BoostActive { get; init; }

    /// <summary>
    /// Reads the field that FindConfig fills, so it has a meaning only after the InitializeConfig
    /// step.
    /// </summary>
    private bool HasConfig => _boostConfig.BoostBuilding == WorldObject.ZoneType;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var found = editor.Choice("FoundConfigChoice");
        var choice = editor.Choice("StateChoice");
        var active = editor.State("BoostActive").NestWithResult(BoostActive, choice, fail);
        var notActive = StateWithOverlay(
            editor, "BoostNotActive", StageResourceLootBoost,
            () => new StageResourceLootBoostOverlayItemView.ViewData(_boostConfig)).NestWithResult(BoostNotActive, choice, fail);

        init.Transition().Target(editor.Step("InitializeConfig", found, FindConfig));
        found.Transition().Condition(() => HasConfig).Target(choice);
        // This state has no transitions, so the chart rests here and reports neither success nor
        // failure.
        found.Transition().ElseCondition().Target(editor.State("NoConfigFound"));
        choice.Transition()
            .Condition(() => InfoService.Stage.Boost.IsStageResourceLootBoostTypeActive(_boostConfig.BoostType, Now))
            .Target(active);
        choice.Transition().ElseCondition().Target(notActive);
        // The choice reads the stage info again. If it ran before that info had changed, it would
        // lead straight back into the same state, hence the delayed form.
        active.EventDelayed<StageResourceLootBoostEndedEvent>().Target(choice);
        notActive.EventDelayed<ZoneStageResourceLootBoostStartedEvent>().Target(choice);
    }

    private void FindConfig() =>
        _boostConfig = InfoService.GameDesign.StageResourceBoosts.FirstOrDefault(boost => boost.BoostBuilding == WorldObject.ZoneType);
}
