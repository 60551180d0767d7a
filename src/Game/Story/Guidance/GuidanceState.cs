namespace Pallmere.Game.Story;

public sealed class GuidanceState : IServiceData
{
    public Key SearchedObject;
    public EntityId SearchedObjectId;
    public GuidanceResult CurrentGuidance;

    /// <summary>Whether the current guidance was requested, and not chosen by the service itself.</summary>
    public bool ActiveGuidance;

    /// <summary>The errand of the last request.</summary>
    public Errand? Errand;

    /// <summary>Whether the errand waits for the player to travel. It then continues on the other stage.</summary>
    public bool ContinuesElsewhere;

    /// <summary>
    /// Whether the player has closed the map without travelling. A screen that opened on a later journey would come unasked.
    /// </summary>
    public bool HasClosedMap;

    /// <summary>Whether something has happened since the last target was chosen, so that there may be a better one.</summary>
    public bool MayLeadOn;

    public bool IsTargetClicked;

    /// <summary>Whether the player has done something with the target, such as taking goods out of its bubble.</summary>
    public bool IsTargetUsed;

    /// <summary>Whether the target is only an obstacle on the way to what the player wants.</summary>
    public bool IsTargetOnTheWay;

    public IStateChart Statemachine = null!;
    public bool FocusCameraOnNextAutoGuidance;
    public ShopOffer? SearchedOffer;

    public HashSet<EntityId> AutoGuidanceExclusion { get; } = [];
}
