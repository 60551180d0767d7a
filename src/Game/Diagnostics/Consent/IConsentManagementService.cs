namespace Pallmere.Game.Diagnostics;

/// <summary>Asks for the player's consent to advertising and tracking.</summary>
public interface IConsentManagementService : IBaseService
{
    /// <summary>The question is settled, whatever the answer was. Without the framework it always is.</summary>
    bool HasConsent();

    /// <summary>The answer was yes, or nobody has to be asked.</summary>
    bool AllowsTracking();

    string GetControllerId();

    /// <summary>On phones, while the feature is switched on.</summary>
    bool HasCmpFramework();

    void OpenConsentLayer();

    void ResetConsentLocallyAndReInitializeService();
}

public static class ConsentManagementMessages
{
    public readonly record struct OpenLayer : IMessage;

    /// <summary>Closed without an answer.</summary>
    public readonly record struct LayerDismissed : IMessage;

    public readonly record struct ConsentFinished(string CmpString) : IMessage;
}
