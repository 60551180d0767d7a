/*
 * Looks up the localised name of the active event of a type, by way of its stage config's name,
 * with a general text as fallback.
 */
namespace Pallmere.Game.Events;

public static class EventLocaHelper
{
    public const string FallbackLocaKey = "Events.Names.Fallback";

    /// <param name="eventName">Empty when there is none.</param>
    public static bool TryGetActiveEventName(IInfoService infoService, Key eventType, out string eventName)
    {
        // The key stays empty if no event is active or its config is missing.
        var key = infoService.Player.Events.TryGetActiveEvent(eventType, out var active)
            && infoService.GameDesign.StageConfigs.TryGet(active.EventId) is { } container
            ? "Events.Names." + container.Name
            : "";
        eventName = Loca.HasKey(key) ? Loca.GetText(key) : "";
        return Loca.HasKey(key);
    }

    public static string GetActiveEventNameOrFallback(IInfoService infoService, Key eventType) =>
        TryGetActiveEventName(infoService, eventType, out var name) ? name : Loca.GetText(FallbackLocaKey);
}
