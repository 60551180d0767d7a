using System.Globalization;
using System.Net.NetworkInformation;
using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Game.Diagnostics;

/// <summary>Fills the contexts of tracking records.</summary>
public static class TrackingUtils
{
    private static readonly string[] ZoneContextKeys =
        ["user_id", "total_xp", "level", "coins", "premium_points", "items_storage", "gender", "current_map_stage", "energy", "rift_energy"];

    /// <summary>For records without a zone: its keys are there, without values.</summary>
    public static void EnrichWithMockZoneContextInfo(Dictionary<string, object?> data, DateTime executionTime)
    {
        data["created_at"] = executionTime.ToString("O", CultureInfo.InvariantCulture);
        foreach (var key in ZoneContextKeys)
            data[key] = null;
    }

    public static void EnrichWithDeviceInfo(Dictionary<string, object?> data)
    {
        data["network_type"] = NetworkInterface.GetIsNetworkAvailable() ? "wlan" : "none";
        data["device_id"] = UUIDGenerator.LoadOrCreateUUID();
        data["device_model"] = new DeviceInfoNativeWrapperAndroid().GetDeviceModelIdentifier();
        data["game_version"] = ApplicationHelper.Version;
    }
}
