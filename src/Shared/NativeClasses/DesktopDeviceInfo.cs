/*
 * Picks the answer by the method's name and works it out anew at each call, without looking at the
 * arguments. A name outside the list throws.
 */
using System.Runtime.InteropServices;

namespace Pallmere.Shared.NativeClasses;

/// <summary>Replaces the native device class. It doesn't tell the machine's own name, because its owner chose it.</summary>
internal sealed class DesktopDeviceInfo : INativeObject
{
    /// <summary>
    /// The density that counts as scale 1, so a window with 144 dots per inch reports 1.5.
    /// </summary>
    private const float UsualDotsPerInch = 96;

    /// <summary>
    /// The language gets a hyphen only if a country follows: "de" and "CH" give "de-CH", "de" alone
    /// stays "de".
    /// </summary>
    public object? Call(string method, ReadOnlySpan<object?> arguments) => method switch
    {
        "GetUserAgent" => $"Pallmere ({RuntimeInformation.OSDescription}; {RuntimeInformation.OSArchitecture})",
        "GetDeviceModel" => $"Desktop {RuntimeInformation.OSArchitecture}",
        "GetOsVersion" => Environment.OSVersion.Version.ToString(),
        "GetDeviceBrand" or "GetDeviceManufacturer" => "Desktop",
        "GetOsLanguage" => SystemLanguage.Country == "" ? SystemLanguage.Language : $"{SystemLanguage.Language}-{SystemLanguage.Country}",
        "GetOsCountryCode" => SystemLanguage.Country,
        "GetScreenScaleFactor" => Window.DotsPerInch / UsualDotsPerInch,
        _ => throw new MissingMethodException(nameof(DesktopDeviceInfo), method),
    };
}
