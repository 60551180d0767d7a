namespace Pallmere.Shared.Audio;

// Messages of screens that have sounds. They stand here because the sounds belong to a lower assembly than the screens.

/// <summary>The speech bubble of a character closes.</summary>
public readonly record struct DialogBubbleIsClosingEvent : IMessage;

/// <summary>The workbench shows its tasks again, some time after one was delivered.</summary>
public readonly record struct MergeTwoOrderViewRefreshedDelayed : IMessage;

/// <summary>A notification starts to slide in.</summary>
public readonly record struct NotificationSliderIsShownEvent(NotificationSliderData Data) : IMessage;

/// <param name="GuidanceTargetEntityId">The object to which a tap leads. If the id is invalid, a tap leads to the type instead.</param>
/// <param name="Key">The type that is shown.</param>
/// <param name="GuidanceTarget">The type to which a tap leads; <c>None</c> is the type that is shown.</param>
public record struct NotificationSliderData(
    EntityId GuidanceTargetEntityId,
    Key Key,
    Key GuidanceTarget,
    int Amount,
    bool IsUnlockNotification,
    string HeadlineKey,
    string MessageKey);
