namespace Pallmere.Game.Goods;

/// <summary>Shows the price for working on objects.</summary>
public interface IEnergyBubbleService : IBaseService
{
    /// <summary>Shows the price of an object and of the two nearest obstacles in its area.</summary>
    void ShowEnergyBubbleOverlay(EntityId entityId);
    void ShowPremiumBubbleOverlay(EntityId entityId);
    void HideBubbleOverlay(EntityId entityId);

    /// <summary>
    /// Whether the player has left the object for a neighbour or for nothing. Its price then stays or goes with the others.
    /// </summary>
    bool HasMovedOnFrom(EntityId entityId);

    /// <summary>Marks an object on which a character is about to work. It gets no bubble.</summary>
    void EnqueueInteraction(EntityId entityId);
    void RemoveQueuedInteraction(EntityId entityId);
    bool HasQueuedInteractionWith(EntityId entityId);

    /// <summary>Acts like a click on the object. If it is called again, a neighbour is selected.</summary>
    void SelectCollectable(EntityId entityId);

    /// <summary>Returns the data of a bubble. Throws if the object has none.</summary>
    EnergyBubbleService.ProximityData GetProximityDataFor(EntityId entityId);
}
