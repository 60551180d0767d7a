/*
 * Shows or hides the feed in a trough and turns it by the angle configured for the trough's
 * entity, so Init has to come before SetState.
 */
namespace Pallmere.Game.Farm;

public sealed class FeedingSlotView : Component
{
    public required SceneObject Feed { get; init; }

    public FeedingSlotRotationConfigContainer? RotationConfigContainer { get; init; }

    public EntityId EntityId { get; private set; }

    public void Init(EntityId feedingSlotId) => EntityId = feedingSlotId;

    public void SetState(bool hasFeed)
    {
        Feed.ActiveSelf = hasFeed;
        SetRotation();
    }

    private void SetRotation()
    {
        // Find returns a default struct if no entry matches, so a trough that isn't listed gets a
        // rotation of 0. Without a container, the feed keeps the rotation that it has.
        if (RotationConfigContainer?.FeedingSlotRotationConfigs is { } turns)
            Feed.Transform.LocalRotation = Rotation.Euler(0, turns.Find(turn => turn.EntityId == EntityId).Rotation, 0);
    }
}

/// <param name="Rotation">The rotation about the vertical axis, in degrees.</param>
public readonly record struct FeedingSlotRotationConfig(EntityId EntityId, int Rotation);

/// <summary>The rotation of the feed in each trough.</summary>
public sealed class FeedingSlotRotationConfigContainer : ConfiguredAsset
{
    public List<FeedingSlotRotationConfig> FeedingSlotRotationConfigs { get; init; } = [];
}
