/*
 * Starts in CollectableState and moves to CollectedState when this entity's gift explosion is
 * reported, and either nested chart can end the whole with success or failure.
 */
namespace Pallmere.Game.World;

/// <summary>Lets the player collect an impostor until its gifts have appeared.</summary>
public sealed class ImpostorTreasureChoiceStateChart : BaseStateChart
{
    public required BaseStateChart CollectableState { get; init; }

    public required BaseStateChart CollectedState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var collectable = editor.State("Collectable").NestWithResult(CollectableState, success, fail);
        init.Transition().Target(collectable);
        // Without the filter, the gifts of another entity would move this chart on too.
        collectable.EventDelayed<ZoneGiftExplosionEvent>(gifts => gifts.EntityId == EntityId)
            .Target(editor.State("Collected").NestWithResult(CollectedState, success, fail));
    }
}
