namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Identifies a screen. Definitions are compared by reference, so two with the same content are two screens.</summary>
public interface IUiDefinition
{
    OpenBehaviour OpenBehaviour { get; }
}

/// <summary>The data that a screen gets when it opens.</summary>
public interface IUiData;

/// <summary>What happens when a screen that is open is opened again.</summary>
public enum OpenBehaviour
{
    /// <summary>The open screen gets the new data.</summary>
    Modal = 0,
    /// <summary>The screen opens again with the new data after it has been closed.</summary>
    Queued = 1,
    /// <summary>Another copy opens in front.</summary>
    Stacked = 2,
}

[LoggerTag]
public enum UiServiceLoggerTags
{
    UiService_UiService = 0,
}
