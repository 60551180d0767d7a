namespace Pallmere.Game.Diagnostics;

/// <summary>Asks for the player's consent to advertising and tracking.</summary>
public interface IConsentManagementService : IBaseService
{
    /// <summary>
    /// Returns whether the player has answered, whatever the answer is. On platforms without the question this is always true.
    /// </summary>
    bool HasConsent();

    /// <summary>Returns whether the player has agreed or doesn't have to be asked.</summary>
    bool AllowsTracking();

    string GetControllerId();

    /// <summary>Returns whether the player has to be asked. This applies to phones while the feature is enabled.</summary>
    bool HasCmpFramework();

    void OpenConsentLayer();

    void ResetConsentLocallyAndReInitializeService();
}
