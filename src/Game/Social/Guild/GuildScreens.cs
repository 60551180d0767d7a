using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Social;

/// <summary>The ways to the guild's screens, and what they share.</summary>
public static class GuildScreens
{
    public const string GenericError = "ui.GenericNotifications.errorMesage";

    public static OpenUiCommand Join() => new(UiViewTypes.Get(nameof(JoinGuildPresenter)));

    /// <param name="guildId">None for the player's own.</param>
    public static OpenUiCommand Overview(long? guildId = null) =>
        new(UiViewTypes.Get(nameof(GuildOverviewPresenter)), guildId is { } id ? new GuildOverviewPresenter.GuildMemberData(id) : null);

    public static OpenUiCommand Settings(GuildMainPanelViewData data) => new(UiViewTypes.Get(nameof(GuildSettingsPresenter)), data);

    public static string TypeOf(GuildInfo guild) =>
        Loca.GetText(guild.IsRestricted ? LocaKeys.Guild.guildTypeRequest : LocaKeys.Guild.guildTypeOpen);

    public static string MembersOf(this IInfoService info, int count) => $"{count}/{info.GameDesign.GuildConfig.MaxMemberCount}";

    /// <summary>A popup with one text and one button.</summary>
    public static void Tell(
        this ISystemPopupService popups, string text, Action? then = null, object? parameter = null, string button = "ButtonTexts.ok") =>
        popups.OpenGenericPopup(new GenericPopupViewData(
            BodyTextLocaKey: text, OptionalGreenButtonTextLocaKey: button, OptionalGreenButtonCallback: then,
            BodyTextParameter: parameter == null ? null : [parameter]));

    /// <summary>Calls back however the read ends, after a failure with the empty value, unless the asker is gone by then.</summary>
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

    /// <param name="eventType">The name of the event's type key.</param>
    /// <returns>None for an event that isn't known.</returns>
    public static Key GetRankingPointsIcon(this ISeasonalEventService events, string eventType) =>
        eventType == nameof(Key.RiftFeature) ? Key.RiftPoints : events.GetEventRankingProgressIcon(eventType);
}
