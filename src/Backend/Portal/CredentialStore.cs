namespace Pallmere.Backend.Portal;

/// <summary>
/// The entries of the secure store that belong to one master server. Methods always process every entry, even after one has failed.
/// </summary>
internal readonly struct CredentialStore(IObfuscateDataService store, string prefix)
{
    private const string Name = "SECURE_DATA_NAME_KEY";
    private const string Password = "SECURE_DATA_PASSWORD_KEY";
    private const string WorldId = "SECURE_DATA_WORLD_ID_KEY";
    private const string MasterLoginToken = "SECURE_DATA_MASTER_LOGIN_TOKEN";
    private const string DeviceToken = "SECURE_DATA_DEVICE_TOKEN";

    /// <summary>Whether there is a login that the device can't decrypt any more.</summary>
    public bool IsUnreadable()
    {
        var secrets = store;
        var owner = prefix;
        return !Load().AllowsLogin
            && Array.Exists([Name, Password, MasterLoginToken, DeviceToken], key => secrets.IsUnreadable(owner + key));
    }

    public Credentials Load() => new()
    {
        WorldId = int.TryParse(Load(WorldId), CultureInfo.InvariantCulture, out var worldId) ? worldId : 0,
        Username = Load(Name),
        Password = Load(Password),
        MasterLoginToken = Load(MasterLoginToken),
        DeviceToken = Load(DeviceToken),
    };

    /// <returns>Whether all that a later login needs was written.</returns>
    public bool SaveLogin(PortalPlayResponsePayload answer)
    {
        // Entries of another account must not remain beside the new one's.
        if (Load(Name) != answer.Name)
            DeleteAll();

        var hasName = Save(Name, answer.Name);
        SaveWorld(answer);
        return hasName & SaveIfGiven(Password, answer.Password) & SaveIfGiven(MasterLoginToken, answer.MasterLoginToken) & SaveIfGiven(
            DeviceToken, answer.DeviceToken);
    }

    /// <inheritdoc cref="SaveLogin"/>
    public bool SaveRegistration(PortalPlayResponsePayload answer)
    {
        SaveWorld(answer);
        return string.IsNullOrEmpty(answer.DeviceToken)
            ? Save(Name, answer.Name) & Save(Password, answer.Password) & Save(MasterLoginToken, answer.MasterLoginToken)
            : Save(DeviceToken, answer.DeviceToken);
    }

    /// <returns>Whether there was a name and a secret to go with it.</returns>
    public bool DeleteAll()
    {
        var hadName = Delete(Name);
        Delete(WorldId);
        return hadName & (Delete(Password) | DeleteMasterToken() | Delete(DeviceToken));
    }

    public bool DeleteNameAndPassword() => Delete(Name) & Delete(Password);

    public bool DeleteMasterToken() => Delete(MasterLoginToken);

    private void SaveWorld(PortalPlayResponsePayload answer) => Save(WorldId, answer.WorldId?.ToString(CultureInfo.InvariantCulture) ?? "");

    private bool SaveIfGiven(string key, string? value) => string.IsNullOrEmpty(value) || Save(key, value);

    private bool Save(string key, string? value) => store.Save(prefix + key, value);

    private string? Load(string key) => store.TryLoad(prefix + key, out var value) ? value : null;

    private bool Delete(string key) => store.Delete(prefix + key);
}
