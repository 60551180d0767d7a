/*
 * Puts the active event's name, or a fallback, into the optional title whenever an event's start
 * screen is about to open.
 */
namespace Pallmere.Game.Events;

public abstract class AbstractEventStartScreenView : EventScreenView
{
    /// <summary>The title, whose text contains the event's name.</summary>
    [UiRef(Optional = true)] public LocalizedMeshText? BannerText;

    protected abstract Key EventType { get; }

    protected override void OnOpeningView() =>
        BannerText?.SetParameters(EventLocaHelper.GetActiveEventNameOrFallback(InfoService, EventType));
}
