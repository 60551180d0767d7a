/*
 * Holds the contents of requests to the server as immutable records that are turned into JSON. The
 * JSON names come from the parameters unless a JsonProperty sets them, so renaming a parameter can
 * change what the server receives.
 */
using Newtonsoft.Json;

namespace Pallmere.Game.Server;

/// <summary>A batch of actions that is sent to the server.</summary>
public sealed record ReqDoActions(
    int SeqId, string Context, long ValidationSessionId, List<DataZoneAction> Actions, List<string> NeededStateContainerIds);

/// <param name="Hash">The hash of the texts that the game already has.</param>
public sealed record GetLocalizationRequest(string Locale, string Hash);

public sealed record ReqSetFriendReferrer(int ReferredByPlayerId);

public sealed record ReqUpdateIdfv(string Idfv);

public sealed record ReqTrackingSnippet(string Type);

/// <summary>
/// The property target is needed because a bare attribute would land on the constructor parameter,
/// and the names would be ignored when writing JSON.
/// </summary>
public sealed record ReqPushNotificationRegistration(
    [property: JsonProperty("id")] string? ClientId,
    [property: JsonProperty("token")] string? ClientToken,
    [property: JsonProperty("device_model")] string? DeviceName,
    [property: JsonProperty("user_agent")] string? UserAgent,
    [property: JsonProperty("service")] string? DeviceType);

/// <summary>
/// The dictionaries aren't copied, so later changes by the caller still show up in the event.
/// </summary>
public sealed record DataTrackingEvent(
    string EventName, string EventType, string EventScope, Dictionary<string, object?>? Context, Dictionary<string, object?>? Payload);

public sealed record ReqThrowException(string Message);

public sealed record ReqCheatStartOffer(string? ContentType, string OfferId, string? DisplayPoint = null, string? Cta = null);

public sealed record ReqCheatPurchaseOffer(string OfferId);

public sealed record ReqGameStateTemplate(string TemplateName);

public sealed record ReqFriendReferrerInfo(int ReferredPlayerId);
