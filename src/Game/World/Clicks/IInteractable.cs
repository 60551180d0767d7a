/*
 * Identifies a world object to the checks that restrict input.
 */
namespace Pallmere.Game.World;

public interface IInteractable
{
    EntityId EntityId { get; }
    Key ZoneType { get; }
    bool Active { get; set; }
}
