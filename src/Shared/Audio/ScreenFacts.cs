namespace Pallmere.Shared.Audio;

// What screens tell so that it is heard. It stands here because the sounds are below all screens.

/// <summary>A character's speech bubble closes.</summary>
public readonly record struct DialogBubbleIsClosingEvent : IMessage;

/// <summary>The merge board shows its orders anew, some time after one was delivered.</summary>
public readonly record struct MergeTwoOrderViewRefreshedDelayed : IMessage;

/// <summary>A notification starts to slide in.</summary>
public readonly record struct NotificationSliderIsShownEvent(NotificationSliderData Data) : IMessage;

/// <param name="GuidanceTargetEntityId">Where a tap leads; an invalid id leads to the type.</param>
/// <param name="Key">The type that is shown.</param>
/// <param name="GuidanceTarget">The type that a tap leads to; <c>None</c> is the shown one.</param>
public record struct NotificationSliderData(
    EntityId GuidanceTargetEntityId,
    Key Key,
    Key GuidanceTarget,
    int Amount,
    bool IsUnlockNotification,
    string HeadlineKey,
    string MessageKey);
