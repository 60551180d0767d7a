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

    private readonly IDataProtector _protector = DataProtectionProvider.Create(KeyFolder(), ProtectKeys).CreateProtector("SecurePreferences");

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
        Preferences.SetString(Prefix + key, _protector.Protect(value));
        Preferences.Save();
        return true;
    }

    private string? Load(string key)
    {
        if (!Preferences.Has(Prefix + key))
            return null;
        try
        {
            return _protector.Unprotect(Preferences.GetString(Prefix + key));
        }
        catch (CryptographicException exception)
        {
            DesktopLogger.Error("SecurePreferences", $"The entry {key} can't be read any more: {exception.Message}");
            return null;
        }
    }

    private static bool Delete(string key)
    {
        Preferences.Delete(Prefix + key);
        Preferences.Save();
        return true;
    }
}
