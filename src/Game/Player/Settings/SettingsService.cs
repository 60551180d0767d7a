namespace Pallmere.Game.Player;

/// <summary>Stores settings that belong to the device and not to the account.</summary>
public interface ISettingsService
{
    /// <summary>Sets whether spending diamonds needs a second click.</summary>
    void EnablePremiumConfirmation(bool isEnabled);

    bool IsPremiumConfirmationEnabled();
}

/// <inheritdoc cref="ISettingsService"/>
public sealed class SettingsService : BaseService, ISettingsService
{
    private const string PremiumConfirmationKey = "PremiumConfirmationEnabled";

    [Install] public ILocalPersistenceService LocalPersistenceService = null!;

    public void EnablePremiumConfirmation(bool isEnabled)
    {
        LocalPersistenceService.SetBool(PremiumConfirmationKey, isEnabled);
        LocalPersistenceService.Save();
    }

    public bool IsPremiumConfirmationEnabled() => LocalPersistenceService.GetBool(PremiumConfirmationKey, true);
}
