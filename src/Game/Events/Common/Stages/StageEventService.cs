namespace Pallmere.Game.Events;

/// <summary>A kind of event that is played on stages of its own, to which the player can travel on joining.</summary>
public interface IStageEventService : IEventBaseService
{
    /// <summary>Travels to where the player has come to in the joined event.</summary>
    void EnterActiveStage();

    EntityId GetFirstStage(EntityId eventId);
}
