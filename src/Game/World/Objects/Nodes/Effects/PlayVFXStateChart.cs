/*
 * Publishes a single message that asks for a visual effect at the object's transform, moved and
 * turned by the node's offsets.
 */
namespace Pallmere.Game.World;

public sealed class PlayVFXStateChart() : BaseActionStateChart("PlayVFXState")
{
    public required VisualEffectDefinition? VisualEffectDefinition { get; init; }

    public Vector3 PositionOffset { get; init; }

    public Vector3 RotationOffset { get; init; }

    protected override void Act()
    {
        // Without a definition the error is logged and nothing is published, but Act still returns
        // normally.
        if (VisualEffectDefinition is not { } effect)
        {
            PallmereCoreLogger.Error($"No VFX Definition Set in {nameof(PlayVFXStateChart)}");
        }
        else
        {
            MessageHub.Publish(
                new VisualEffectEvent(effect, effect.ParticleEffectPrefab, Transform, PositionOffset, RotationOffset, 1, 0, false));
        }
    }
}
