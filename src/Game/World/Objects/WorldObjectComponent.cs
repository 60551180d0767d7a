namespace Pallmere.Game.World;

/// <summary>The root of an entity's object in the world.</summary>
public class WorldObjectComponent : AbstractWorldObjectComponent
{
    public EntityId EntityId { get; set; }
}
