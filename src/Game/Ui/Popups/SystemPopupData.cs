namespace Pallmere.Game.Ui;

/// <summary>The keys of a popup's texts. It only has a red button if there is a callback for it.</summary>
/// <param name="IsRedFinal">Whether nobody can take back what the red button does. It then ignores hasty clicks.</param>
/// <param name="IsSettled">Returns whether the text isn't true any more, so that the popup closes by itself.</param>
public readonly record struct GenericPopupViewData(
    string? HeaderTextLocaKey = null, string? BodyTextLocaKey = null, string? OptionalGreenButtonTextLocaKey = null,
    string? OptionalRedButtonTextLocaKey = null, Action? OptionalGreenButtonCallback = null, Action? OptionalRedButtonCallback = null,
    object[]? BodyTextParameter = null, bool IsRedFinal = false, Func<bool>? IsSettled = null) : IUiData
{
    /// <summary>Whether the popup is only information, so that its button does nothing but close it.</summary>
    public bool IsNotice => this is { OptionalGreenButtonCallback: null, OptionalRedButtonCallback: null };

    /// <summary>Returns whether both popups have the same text, so that nobody needs to read it twice.</summary>
    public bool ReadsLike(in GenericPopupViewData other) =>
        (HeaderTextLocaKey, BodyTextLocaKey) == (other.HeaderTextLocaKey, other.BodyTextLocaKey)
        && (BodyTextParameter ?? []).SequenceEqual(other.BodyTextParameter ?? []);
}

/// <param name="PlayerId">The player's id, or 0 without a session.</param>
public sealed record ErrorScreenViewData(
    DateTime TimeStamp, string? Message, string? Stacktrace, ErrorSource ErrorSource, int PlayerId, string? ConnectedServer) : IUiData;

public sealed record PublicErrorScreenViewData(string? LocaKey) : IUiData;

public sealed record ActiveZoneSelectionViewData(List<ZoneId> ActiveZones) : IUiData;

public sealed record SwitchAccountViewData(
    int LocalAccountLevel, int LocalAccountSoftCurrency, int LocalAccountHardCurrency, string RemoteAccountName, int RemoteAccountLevel,
    int RemoteAccountSoftCurrency, int RemoteAccountHardCurrency, Action? OnCancelAction, Action? OnSwitchAction) : IUiData;

/// <param name="BanDurationTimeLeft">The remaining time, or null for a permanent ban.</param>
public sealed record BanViewData(string BanReason, TimeSpan? BanDurationTimeLeft) : IUiData;

public readonly record struct ErrorScreenOpenedEvent(string ErrorMessage) : IMessage;

public readonly record struct ContinueButtonOnErrorScreenPressedEvent : IMessage;

public sealed record ZoneIdSelectedEvent(string SelectedZoneId) : IMessage;
