/*
 * Sets off the dynamite that is this chart's own entity: it plays the explosion at the object's
 * transform and then publishes a ZoneDynamiteEntityAction with the entity's id. The object's zone
 * type selects the design entry that gives the radius.
 */
namespace Pallmere.Game.World;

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
