/*
 * Chooses the scenery of the event area from the feature unlock, the merchant flag and the current
 * seasonal event. Each message that may change one of these leads to UpdateScenery, which works
 * out the wanted templates afresh and rebuilds the area only if they differ from those on show.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The place for events on the farm. It appears when events are unlocked, and shows the decoration of the current event unless the event's
/// trader stands there.
/// </summary>
public sealed class EventAreaView : Component
{
    [Install] public MessageHub MessageHub = null!;
    [Install] public ISeasonalEventService SeasonalEvents = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public IInfoService InfoService = null!;

    /// <summary>
    /// Starts as a pair of nulls, which is also what a locked feature wants, so nothing is built
    /// until events are unlocked.
    /// </summary>
    private (Template? Empty, Template? Area) _shown;

    public required SceneObject EventArea { get; init; }

    public required Template EmptyEventAreaOld { get; init; }

    public required Template EmptyEventAreaNew { get; init; }

    protected override void OnStarted() => UpdateScenery();

    protected override void OnEnabled()
    {
        UpdateOn<EventStateChanged>();
        UpdateOn<ZoneParticipateInEventEvent>();
        UpdateOn<ZoneParticipateOnTileEventEvent>();
        UpdateOn<SeasonalEventService.LoadedEventUiDefinitionChanged>();
        UpdateOn<FeatureFlagService.FeatureFlagsUpdatedEvent>();
        UpdateOn<ZoneFeatureUnlockedEvent>();
    }

    protected override void OnDisabled()
    {
        // Drops all subscriptions made with this object as owner, so enabling it again doesn't
        // double them.
        MessageHub.Forget(this);
    }

    private void UpdateOn<T>() where T : IMessage => MessageHub.Subscribe<T>(_ => UpdateScenery(), this);

    private void UpdateScenery()
    {
        (Template? Empty, Template? Area) wanted = !InfoService.Player.ChestEvents.IsEventFeatureUnlocked() ? default
            : FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.EVENT_MERCHANT_EVENT) ? (EmptyEventAreaNew, null)
            : (EmptyEventAreaOld, SeasonalEvents.GetEventAreaPrefab());
        if (wanted == _shown)
            return;
        _shown = wanted;
        // The old scenery goes first, since both templates are instantiated under the same parent.
        GameUiView.RemoveChildren(EventArea.Transform);
        wanted.Empty?.Instantiate(EventArea);
        wanted.Area?.Instantiate(EventArea);
    }
}
