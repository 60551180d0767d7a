/*
 * Names the areas under which client messages are logged. PallmereCoreLogger uses one of these
 * tags for all its output, and LocalLogger accepts any of them, since it takes an Enum.
 */
namespace Modules.ZoneSimulation.Utils;

/// <summary>Log tags of the client.</summary>
[LoggerTag]
public enum PallmereClientLoggerCategory
{
    /// <summary>
    /// Explicit numbers keep a tag's value the same when members are inserted or reordered. A new
    /// tag needs an unused number, because C# allows two names to share one.
    /// </summary>
    PallmereClient_Main = 0,
    PallmereClient_Tracking = 1,
    PallmereClient_Network = 2,
    PallmereClient_SSO = 3,
    PallmereClient_Payment = 4,
    PallmereClient_CRM = 5,
    /// <summary>
    /// PallmereCoreLogger logs everything under this tag.
    /// </summary>
    PallmereClient_Unspecified = 6,
    PallmereClient_AI = 7,
    PallmereClient_Animation = 8,
    PallmereClient_ScheduledMessage = 9,
    PallmereClient_DeviceNotification = 10,
    PallmereClient_Guild = 11,
    PallmereClient_Chat = 12,
    PallmereClient_GuildChat = 13,
    PallmereClient_StompSocketService = 14,
    PallmereClient_NetworkSocketServer = 15,
    PallmereClient_Visual = 16,
    PallmereClient_Cinematic = 17,
    PallmereClient_Ads = 18,
    PallmereClient_GoldenPass = 19,
    PallmereClient_GoldenPassUI = 20,
    PallmereClient_FriendReferral = 21,
    PallmereClient_AssetDelivery = 22,
    PallmereClient_Loading = 23,
    PallmereClient_Localization = 24,
    PallmereClient_TileEvent = 25,
    PallmereClient_Sound = 26,
    PallmereClient_MarketChallenge = 27,
    PallmereClient_Rift = 28,
    PallmereClient_CMP = 29,
}
