namespace Pallmere.Game.Story;

/// <summary>A target of a guidance.</summary>
/// <param name="EntityId">An object, a marker or a quest. It is invalid if the target is a whole stage.</param>
/// <param name="IsDynamicallyPlaced">Whether the target is an item on another object.</param>
public readonly record struct GuidanceInfo(
    EntityId EntityId, EntityId StageId, int X, int Y, bool IsUnveiled, ZoneVector3 Offset = default,
    ZoneVector3 CameraMoveOffset = default,
    bool IsDynamicallyPlaced = false);
