namespace Pallmere.Game.Goods;

/// <summary>Shows what working on an object costs.</summary>
public interface IEnergyBubbleService : IBaseService
{
    void EnqueueInteraction(EntityId entityId);
    void RemoveQueuedInteraction(EntityId entityId);
}
