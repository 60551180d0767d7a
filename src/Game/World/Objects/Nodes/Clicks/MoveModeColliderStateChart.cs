/*
 * Keeps the object clickable on the move mode layer for as long as the child runs. The node itself
 * has no transition for a click; the base class announces it with ClickedOnWorldObjectEvent.
 */
namespace Pallmere.Game.World;

/// <summary>Lets the player pick up the object while its child runs.</summary>
public sealed class MoveModeColliderStateChart : BaseClickableStateChart
{
    public required BaseStateChart CreatedColliderStateChart { get; init; }

    protected override string GetLayerName() => RayCastService.ClickableMoveModeLayerName;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var created = editor.State("CreatedCollider");
        init.Transition().Target(created);
        created.Entry(SetInteractable);
        created.Entry(WorldObject.UnblockWaitForView);
        created.NestWithResult(CreatedColliderStateChart, success, fail);
        // Applies to either result of the child, so the colliders and the click handler don't
        // outlast the state.
        created.Exit(SetInactive);
    }
}
