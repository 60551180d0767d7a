/*
 * Supplies state charts for a stick of dynamite on the stage. One picks between two child charts
 * by looking the entity up in the stage design, one keeps the blast range highlighted while its
 * child runs, and one plays the explosion and publishes the action that names the entity. The
 * child charts are passed in as required properties, and their success or failure becomes the
 * result of the chart around them.
 */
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

    /// <summary>
    /// An entity counts as pre-placed if its id is among the stage objects of the game design; any
    /// other id leads to the player's branch.
    /// </summary>
    private bool IsPrePlaced() => InfoService.GameDesign.StageObjects.Contains(EntityId);
}

/// <summary>Highlights what the dynamite would reach, while its child runs.</summary>
public sealed class HighlightObjectsInPreplacedDynamiteStateChart : BaseStateChart
{
    [Install] public IWorldObjectHighlightService WorldObjectHighlightService = null!;

    public required BaseStateChart WhileHighlighted { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // Entry and exit share this instance because BlastRange passes itself to the highlight
        // service, so the highlight is set and removed under the same object.
        var range = new BlastRange(InfoService, WorldObjectHighlightService);
        var highlighted = editor.State("ObjectsHighlightedInRange").NestWithResult(WhileHighlighted, success, fail);
        init.Transition().Target(highlighted);
        // The cell is looked up on entry, not while the chart is being built. The result of Show
        // is ignored, so the child runs even if nothing is in range.
        highlighted.Entry(() => range.Show(InfoService.Stage.Location.GetCellFromEntity(EntityId), WorldObject.ZoneType));
        highlighted.Exit(range.Hide);
    }
}

public sealed class DynamiteExplosionStateChart() : BaseActionStateChart("Explode")
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IAudioService AudioService = null!;

    public required ExplosionEffectConfig ExplosionEffectConfig { get; init; }

    protected override void Act()
    {
        var radius = InfoService.GameDesign.Dynamite.Get(WorldObject.ZoneType).Radius;
        EffectUtils.PlayExplosionEffect(
            Transform.Position, radius, ExplosionEffectConfig, MessageHub, GameWorldReferenceService, AudioService);
        MessageHub.Publish(new ZoneDynamiteEntityAction { Id = EntityId });
    }
}
