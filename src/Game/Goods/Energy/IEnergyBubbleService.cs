namespace Pallmere.Game.Goods;

/// <summary>Shows what working on an object costs.</summary>
public interface IEnergyBubbleService : IBaseService
{
    /// <summary>Also over the two nearest obstacles of its area.</summary>
    void ShowEnergyBubbleOverlay(EntityId entityId);
    void ShowPremiumBubbleOverlay(EntityId entityId);
    void HideBubbleOverlay(EntityId entityId);

    /// <summary>What waits for a character gets no bubble.</summary>
    void EnqueueInteraction(EntityId entityId);
    void RemoveQueuedInteraction(EntityId entityId);
    bool HasQueuedInteractionWith(EntityId entityId);

    /// <summary>Like a click: the second time in a row, the selection moves on to a neighbour.</summary>
    void SelectCollectable(EntityId entityId);

    /// <summary>Throws for an object without a bubble.</summary>
    EnergyBubbleService.ProximityData GetProximityDataFor(EntityId entityId);
}
