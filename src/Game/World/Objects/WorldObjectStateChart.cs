namespace Pallmere.Game.World;

public sealed class WorldObjectStateChart : StateChartComponent
{
    /// <summary>Sets the id of an object that the player has placed, because the simulation only assigns it afterwards.</summary>
    public void UpdateEntityId(EntityId entityId) => Get<WorldObjectComponent>()!.EntityId = entityId;
}
