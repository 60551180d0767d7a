namespace Pallmere.Game.Farm;

public readonly record struct BuildModeActivatedEvent : IMessage;

public readonly record struct BuildModeDeactivatedEvent : IMessage;

/// <summary>Asks the current mode for placing or moving to end.</summary>
public readonly record struct ExitBuildModeEvent : IMessage;

/// <param name="ReferenceId">The id of the object, which is invalid until the object is bought.</param>
public readonly record struct MoveModeSelectionChangedEvent(bool HasSelection, EntityId ReferenceId) : IMessage;

/// <param name="PremiumButton">The button that was clicked, if its price was in diamonds.</param>
public readonly record struct BuildConfirmPanelTickEvent(PremiumButtonView? PremiumButton = null) : IMessage;

public readonly record struct BuildConfirmPanelCancelEvent : IMessage;

public readonly record struct BuildConfirmPanelRotateEvent : IMessage;

public readonly record struct BuildConfirmPanelRemoveEvent : IMessage;
