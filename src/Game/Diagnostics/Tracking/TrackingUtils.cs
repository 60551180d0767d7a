/*
 * Supplies the context data for tracking records and converts game values into the form in which
 * they are sent. The Enrich methods write into a dictionary that the caller owns and overwrite
 * existing keys, so several of them can be applied to one context in turn. Only the last known
 * network type is kept between calls. Shielded is the guard through which the tracking service
 * runs its listeners, so that a failing one can't disturb the game.
 */
using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.Serialization;
using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Game.Diagnostics;

/// <summary>Adds context data to tracking records.</summary>
public static class TrackingUtils
{
    private static readonly TimeSpan NetworkTypeLife = TimeSpan.FromSeconds(30);
    /// <summary>
    /// Null until the first question. The time is stored with the answer, so that its age can be
    /// checked.
    /// </summary>
    private static (string Type, DateTime AskedAt)? _network;

    public const string CreationTimeKey = "created_at";
    public const string UserIdKey = "user_id";
    public const string TotalXpKey = "total_xp";
    public const string LevelKey = "level";
    public const string CoinsKey = "coins";
    public const string PremiumPointsKey = "premium_points";
    public const string ItemsKey = "items_storage";
    public const string GenderKey = "gender";
    public const string MapStageKey = "current_map_stage";
    public const string EnergyKey = "energy";
    public const string RiftEnergyKey = "rift_energy";

    /// <summary>
    /// These keys appear with null in records without a simulation. A key that is added to the zone
    /// context must be added here too if such records should contain it.
    /// </summary>
    private static readonly string[] MockZoneContextKeys =
        [UserIdKey, TotalXpKey, LevelKey, CoinsKey, PremiumPointsKey, ItemsKey, GenderKey, MapStageKey, EnergyKey, RiftEnergyKey];

    /// <summary>
    /// Fills in the player's state. Currencies and energy are requested for the execution time, so
    /// they fit the moment of the event and not the moment at which this code happens to run.
    /// </summary>
    public static void EnrichWithZoneContextInfo(
        Dictionary<string, object?> data, DateTime executionTime, IZoneGameDesign gameDesign, IZonePlayerInfo player)
    {
        EnrichWithExecutionTime(data, executionTime);
        data[UserIdKey] = player.CharacterState.CharacterId;
        data[TotalXpKey] = player.LevelXp.Xp;
        data[LevelKey] = player.LevelXp.Level;
        data[CoinsKey] = player.Items.GetAmount(Key.SoftCurrency, executionTime);
        data[PremiumPointsKey] = player.Items.GetAmount(Key.HardCurrency, executionTime);
        data[GenderKey] = GenderOf(player.Customization.IsFemale);
        data[MapStageKey] = GetStageName(gameDesign, player.Stage.CurrentStage);
        data["max_map_stage"] = GetStageName(gameDesign, player.Stage.MaxProgressionStage);
        data[EnergyKey] = player.Energy.GetCurrentEnergy(executionTime);
        data[RiftEnergyKey] = player.RiftEnergy.GetCurrentEnergy(executionTime);
        // The theme is added only on the rift stage and with an active slot. Otherwise the key is
        // missing altogether, instead of being null.
        if (player.Stage.CurrentStage == EntityIdConstants.RiftStage && player.RiftInfo.TryGetActiveRiftSlot(out var slot))
            data["rift_theme"] = GameEnum.GetName(slot.Theme);
    }

    /// <summary>The storage is copied, because the record may wait in a queue after the simulation has ended.</summary>
    public static void EnrichWithStorageContext(Dictionary<string, object?> data, IZoneStageDataProvider zone) =>
        data[ItemsKey] = zone.Storage.GetAllStorageItems()
            .Where(static item => item.Value != 0).Select(item => ZoneIntDataToTrackingFormatWithStorage(item, zone)).ToList();

    public static void EnrichWithExecutionTime(Dictionary<string, object?> data, DateTime executionTime) =>
        data[CreationTimeKey] = ConvertDateTimeToString(executionTime);

    /// <summary>Adds the keys without values, for records without a simulation.</summary>
    public static void EnrichWithMockZoneContextInfo(Dictionary<string, object?> data, DateTime executionTime)
    {
        EnrichWithExecutionTime(data, executionTime);
        // Overwrites values that are already there, so real values for these keys have to be
        // written after this call.
        foreach (var key in MockZoneContextKeys)
            data[key] = null;
    }

    /// <summary>
    /// Needs neither a player nor a simulation, which is why both kinds of context use it.
    /// </summary>
    public static void EnrichWithDeviceInfo(Dictionary<string, object?> data)
    {
        data["network_type"] = GetNetworkType();
        data["device_id"] = UUIDGenerator.LoadOrCreateUUID();
        data["device_model"] = new DeviceInfoNativeWrapperAndroid().GetDeviceModelIdentifier();
        data["game_version"] = ApplicationHelper.Version;
    }

    /// <summary>
    /// Returns the type of the network. Every event contains it, and asking the system means reading files, so the answer is used for some
    /// seconds.
    /// </summary>
    public static string GetNetworkType()
    {
        // Duration makes the age positive, so the answer is also renewed if the clock was set
        // back. With a clock one hour behind the stored time, the plain difference would be
        // negative and the old answer would stay in use for more than an hour. At an age of
        // exactly 30 seconds it is still used.
        if (_network is not { } known || (Time.UtcNow - known.AskedAt).Duration() > NetworkTypeLife)
            _network = known = (NetworkInterface.GetIsNetworkAvailable() ? "wlan" : "none", Time.UtcNow);
        return known.Type;
    }

    /// <summary>
    /// The O format keeps seven decimal places of the seconds and marks UTC with a Z, so no
    /// precision is lost. The invariant culture makes the text independent of the device's
    /// language.
    /// </summary>
    public static string ConvertDateTimeToString(DateTime executionTime) => executionTime.ToString("O", CultureInfo.InvariantCulture);

    public static string GenderOf(bool isFemale) => isFemale ? "female" : "male";

    /// <summary>Returns the name of a stage, or an empty text for an invalid id.</summary>
    public static string GetStageName(IZoneGameDesign gameDesign, EntityId stage) =>
        stage.IsValid ? gameDesign.StageConfigs.Get(stage).Name : "";

    public static Dictionary<string, object?> ZoneIntDataToTrackingFormat(ZoneIntData data) =>
        new() { ["name"] = GameEnum.GetName(data.ZoneType), ["amount"] = data.Value };

    /// <summary>
    /// Copies the name and the amount into a new dictionary and adds the name of the storage that
    /// holds the item.
    /// </summary>
    public static Dictionary<string, object?> ZoneIntDataToTrackingFormatWithStorage(ZoneIntData data, IZoneStageDataProvider zone) =>
        new(ZoneIntDataToTrackingFormat(data)) { ["category"] = GameEnum.GetName(zone.Storage.GetStorageForItem(data.ZoneType)) };

    /// <summary>Returns the name with which the value is sent.</summary>
    public static string GetEnumMemberValue<T>(T enumVal)
        where T : struct, Enum =>
        typeof(T).GetField(enumVal.ToString())?.GetCustomAttribute<EnumMemberAttribute>()?.Value ?? enumVal.ToString();

    /// <summary>
    /// Assigns through the indexer, so a repeated key doesn't throw as Add would: of two entries
    /// for level, the later one stays. Null values keep their key.
    /// </summary>
    internal static Dictionary<string, object?> Map(params ReadOnlySpan<(string Key, object? Value)> entries)
    {
        var map = new Dictionary<string, object?>(entries.Length);
        foreach (var (key, value) in entries)
            map[key] = value;
        return map;
    }

    /// <summary>
    /// Calls a listener and logs its exceptions as warnings. An error would open the error screen, and tracking isn't important enough for
    /// that.
    /// </summary>
    internal static void Shielded<T>(Action<T> listener, T message)
    {
        try
        {
            listener(message);
        }
        catch (Exception fault)
        {
            // The exception ends here, so whoever published the message carries on. The message
            // type in the text tells which listener's input caused it.
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Tracking, $"{typeof(T).Name} could not be tracked: {fault}");
        }
    }
}
