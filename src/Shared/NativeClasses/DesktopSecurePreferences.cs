using System.Security.Cryptography;
using Microsoft.AspNetCore.DataProtection;

namespace Pallmere.Shared.NativeClasses;

/// <summary>
/// Texts that only this player's account on this machine can read. They lie encrypted among the preferences; the keys have a
/// folder of their own.
/// </summary>
internal sealed class DesktopSecurePreferences : INativeObject
{
    private const string Prefix = "Secure.";

    // What can't be encrypted lasts as long as the program: a guest would lose the farm with each reload of the game.
    private readonly Dictionary<string, string> _unkept = [];

    // Only when there is a secret: the game must start where the keys' folder can't be made.
    private IDataProtector Protector =>
        field ??= DataProtectionProvider.Create(KeyFolder(), ProtectKeys).CreateProtector("SecurePreferences");

    public object? Call(string method, ReadOnlySpan<object?> arguments) => method switch
    {
        "save" => Save((string)arguments[0]!, (string)arguments[1]!),
        "load" => Load((string)arguments[0]!),
        "delete" => Delete((string)arguments[0]!),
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

    private bool Save(string key, string value)
    {
        try
        {
            Preferences.SetString(Prefix + key, Protector.Protect(value));
            _unkept.Remove(key);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Warning($"The entry {key} can't be kept: {exception.Message}");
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
        catch (CryptographicException exception)
        {
            DesktopLogger.Error("SecurePreferences", $"The entry {key} can't be read any more: {exception.Message}");
            return null;
        }
    }

    private bool Delete(string key)
    {
        _unkept.Remove(key);
        Preferences.Delete(Prefix + key);
        Preferences.Save();
        return true;
    }
}
