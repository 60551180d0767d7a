namespace Pallmere.Game.Events;

/// <summary>Controls a kind of event that has its own stages, to which the player can travel when joining.</summary>
public interface IStageEventService : IEventBaseService
{
    /// <summary>Travels to the stage that the player has reached in the joined event.</summary>
    void EnterActiveStage();

    EntityId GetFirstStage(EntityId eventId);
}
