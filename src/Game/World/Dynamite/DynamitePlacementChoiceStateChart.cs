namespace Pallmere.Game.World;

/// <summary>Chooses between the dynamite that is already on a stage and the one that the player is placing.</summary>
public sealed class DynamitePlacementChoiceStateChart : BaseChoiceStateChart
{
    public required BaseStateChart PrePlacedDynamite { get; init; }

    public required BaseStateChart UserPlacedDynamite { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "placementTypeChoice", IsPrePlaced,
        editor.State("PrePlacedState").NestWithResult(PrePlacedDynamite, success, fail),
        editor.State("UserPlacedState").NestWithResult(UserPlacedDynamite, success, fail));

    private bool IsPrePlaced() => InfoService.GameDesign.StageObjects.Contains(EntityId);
}
