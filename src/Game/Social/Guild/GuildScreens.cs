using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Social;

/// <summary>Creates the commands that open the guild's screens, and contains what these screens share.</summary>
public static class GuildScreens
{
    /// <summary>Explains that the server hasn't carried out a change.</summary>
    public const string NothingChanged = "ui.guild.nothingChanged";

    public static OpenUiCommand Join() => new(UiViewTypes.Get(nameof(JoinGuildPresenter)));

    /// <param name="guildId">The guild to show, or null for the player's own.</param>
    public static OpenUiCommand Overview(long? guildId = null) =>
        new(UiViewTypes.Get(nameof(GuildOverviewPresenter)), guildId is { } id ? new GuildOverviewPresenter.GuildMemberData(id) : null);

    public static OpenUiCommand Settings(GuildMainPanelViewData data) => new(UiViewTypes.Get(nameof(GuildSettingsPresenter)), data);

    public static string MembersOf(this IInfoService info, int count) => $"{count}/{info.GameDesign.GuildConfig.MaxMemberCount}";

    /// <summary>Opens a popup with one text and one button.</summary>
    public static void Tell(
        this ISystemPopupService popups, string text, Action? then = null, object? parameter = null) =>
        popups.OpenGenericPopup(new GenericPopupViewData(
            BodyTextLocaKey: text, OptionalGreenButtonTextLocaKey: "ButtonTexts.ok", OptionalGreenButtonCallback: then,
            BodyTextParameter: parameter == null ? null : [parameter]));

    /// <summary>
    /// Calls the function when the request has ended, unless the component has been destroyed by then. After a failure the value is empty.
    /// </summary>
    public static void WhenOver<T>(this IDataRequestHandleRead<T> read, Component asker, Action<T?> take)
    {
        read.Completed += Answer;
        read.Failed += _ => Answer(default);

        void Answer(T? result)
        {
            if (asker.IsAlive())
                take(result);
        }
    }

    /// <param name="eventType">The name of the key of the event's type.</param>
    /// <returns>None if the event isn't known.</returns>
    public static Key GetRankingPointsIcon(this ISeasonalEventService events, string eventType) =>
        eventType == nameof(Key.RiftFeature) ? Key.RiftPoints : events.GetEventRankingProgressIcon(eventType);
}
