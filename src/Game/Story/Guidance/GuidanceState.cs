namespace Pallmere.Game.Story;

public sealed class GuidanceState : IServiceData
{
    public Key SearchedObject;
    public EntityId SearchedObjectId;
    public GuidanceResult CurrentGuidance;

    /// <summary>Whether the current guidance was requested, and not chosen by the service itself.</summary>
    public bool ActiveGuidance;
    public TimedTask TimeoutTask;
    public IStateChart Statemachine = null!;
    public bool FocusCameraOnNextAutoGuidance;
    public ShopOffer? SearchedOffer;

    public HashSet<EntityId> AutoGuidanceExclusion { get; } = [];
}
