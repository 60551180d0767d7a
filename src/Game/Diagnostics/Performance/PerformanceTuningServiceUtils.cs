/*
 * Chooses the quality level for a device on which none is stored yet. DeviceTraits.Current
 * collects the properties, and GetDefaultQualityLevel compares them with the rules of the current
 * platform.
 */
using System.Text.RegularExpressions;
using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Game.Diagnostics;

/// <summary>The properties of a device from which the first quality level is chosen.</summary>
public readonly record struct DeviceTraits(string Model, int MemoryMegabytes, string GraphicsDevice, bool HasGraphicsCard)
{
    /// <summary>
    /// The model is read only on phones and is empty elsewhere. Shifting by 20 bits turns bytes
    /// into megabytes, so 2147483648 becomes 2048.
    /// </summary>
    public static DeviceTraits Current => new(
        Platform.IsPhone ? new DeviceInfoNativeWrapperAndroid().GetDeviceModelIdentifier() : "",
        (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20), Gpu.Name, !Gpu.IsSoftware);
}

public static partial class PerformanceTuningServiceUtils
{
    private const int HighEndMemory = 2048;

    /// <summary>
    /// The first matching case wins, and devices that no case describes get High. Only a recent
    /// iPhone or iPad starts with Ultra. Android with exactly 2048 megabytes isn't Medium for its
    /// memory, but can be for its graphics.
    /// </summary>
    public static QualityLevel GetDefaultQualityLevel(DeviceTraits device) => Platform.Current switch
    {
        PlatformKind.IPhone => IsRecent(device.Model) ? QualityLevel.Ultra : QualityLevel.High,
        PlatformKind.Android when device.MemoryMegabytes < HighEndMemory || WeakGraphics().IsMatch(device.GraphicsDevice) =>
            QualityLevel.Medium,
        PlatformKind.Desktop when !device.HasGraphicsCard => QualityLevel.Medium,
        _ => QualityLevel.High,
    };

    /// <summary>
    /// "iPhone10,3" is recent because 10 is above 9, and "iPad4,1" isn't because 4 isn't above 4. A
    /// model that doesn't match counts as not recent.
    /// </summary>
    private static bool IsRecent(string model) => PhoneOrTablet().Match(model) is { Success: true, Groups: var parts }
        && int.TryParse(parts[2].ValueSpan, out var generation) && generation > (parts[1].Value == "iPhone" ? 9 : 4);

    [GeneratedRegex("(iPhone|iPad)([0-9]+),([0-9]+)")]
    private static partial Regex PhoneOrTablet();

    /// <summary>
    /// Any text may stand between the family and the number, so "Adreno (TM) 506" matches.
    /// </summary>
    [GeneratedRegex(
        "mali.*(400|t604|t658|t622|t624|t628|t678|t720|t760|t820|t830|t860|t880|g31|g51)"
        + "|adreno.*(302|304|305|306|308|320|330|405|418|420|430|505|506|508|510|512|530|610|612)"
        + "|powervr.*(gx6250|sgx540|sgx544)|vivante.*(gc1000)",
        RegexOptions.IgnoreCase)]
    private static partial Regex WeakGraphics();
}
