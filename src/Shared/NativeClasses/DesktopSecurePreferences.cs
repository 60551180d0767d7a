using System.Security.Cryptography;
using Microsoft.AspNetCore.DataProtection;

namespace Pallmere.Shared.NativeClasses;

/// <summary>
/// Keeps texts that only this player's account on this machine can read. They are stored in the preferences, encrypted; the keys have a
/// folder of their own.
/// </summary>
internal sealed class DesktopSecurePreferences : INativeObject
{
    private const string Prefix = "Secure.";
    private const string SetAsidePrefix = "SetAside.";

    // Texts that can't be encrypted are kept until the program ends. Otherwise a guest would lose the farm with each reload of the game.
    private readonly Dictionary<string, string> _unkept = [];
    private readonly HashSet<string> _reported = [];

    private IDataProtector? _protector;

    // Created only when there is a secret, because the game must also start where the keys' folder can't be created.
    private IDataProtector Protector =>
        _protector ??= DataProtectionProvider.Create(KeyFolder(), ProtectKeys).CreateProtector("SecurePreferences");

    public object? Call(string method, ReadOnlySpan<object?> arguments) => method switch
    {
        "save" => Save((string)arguments[0]!, (string)arguments[1]!),
        "load" => Load((string)arguments[0]!),
        "delete" => Delete((string)arguments[0]!),
        "isUnreadable" => IsUnreadable((string)arguments[0]!),
        _ => throw new MissingMethodException(nameof(DesktopSecurePreferences), method),
    };

    private static DirectoryInfo KeyFolder()
    {
        var path = Path.Combine(DataFolder.Path, "keys");
        return OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(path)
            : Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private static void ProtectKeys(IDataProtectionBuilder keys)
    {
        keys.SetApplicationName("Pallmere");
        if (OperatingSystem.IsWindows())
            keys.ProtectKeysWithDpapi();
    }

    private static bool IsTroubleWithKeys(Exception exception) =>
        exception is IOException or UnauthorizedAccessException or CryptographicException;

    /// <summary>Keeps a text that can't be decrypted, in case the player finds the keys again.</summary>
    private static void SetAside(string key)
    {
        var number = 1;
        while (Preferences.Has($"{SetAsidePrefix}{number}.{key}"))
            number++;
        Preferences.SetString($"{SetAsidePrefix}{number}.{key}", Preferences.GetString(Prefix + key));
    }

    private bool Save(string key, string value)
    {
        try
        {
            var secret = Protector.Protect(value);
            if (Preferences.Has(Prefix + key) && IsUnreadable(key))
                SetAside(key);
            Preferences.SetString(Prefix + key, secret);
            _unkept.Remove(key);
        }
        catch (Exception exception) when (IsTroubleWithKeys(exception))
        {
            CoreLogger.Warning($"The entry {key} can't be kept: {exception.Message}");
            _unkept[key] = value;
            return false;
        }

        return Preferences.Save();
    }

    private string? Load(string key)
    {
        if (_unkept.TryGetValue(key, out var value))
            return value;
        if (!Preferences.Has(Prefix + key))
            return null;
        try
        {
            return Protector.Unprotect(Preferences.GetString(Prefix + key));
        }
        catch (Exception exception) when (IsTroubleWithKeys(exception))
        {
            // The next attempt reads the folder again, because the player may have restored it meanwhile.
            _protector = null;
            if (_reported.Add(key))
                CoreLogger.Warning($"The entry {key} can't be read any more: {exception.Message}");
            return null;
        }
    }

    private bool IsUnreadable(string key) => Load(key) == null && (Preferences.AreUnread || Preferences.Has(Prefix + key));

    private bool Delete(string key)
    {
        _unkept.Remove(key);
        Preferences.Delete(Prefix + key);
        Preferences.Save();
        return true;
    }
}
