/*
 * Ties a scene component to a zone type that is fixed at creation.
 */
namespace Pallmere.Shared.World;

public abstract class AbstractWorldObjectComponent : Component
{
    public required Key ZoneType { get; init; }
}
