namespace Pallmere.Shared.Lifecycle;

public enum AppLifecycle
{
    ToBackground = 0,
    ToForeground = 1,
    Exit = 2,
}

public readonly record struct ApplicationLifecycleChangedEvent(AppLifecycle AppLifecycle) : IMessage;

public readonly record struct ApplicationBroughtToForegroundEvent : IMessage;

/// <summary>Published just before the program ends, while all services are still running. No further frame follows.</summary>
public readonly record struct ApplicationAboutToQuitEvent : IMessage;

public readonly record struct ApplicationFocusLostEvent : IMessage;

public readonly record struct ApplicationTabFocusGainedEvent : IMessage;

public readonly record struct ApplicationTabFocusLostEvent : IMessage;

public readonly record struct ApplicationTabFocusChangedEvent(bool IsVisible) : IMessage;
