/*
 * Defines the values that tracking records are built from: enums for what happened, and immutable
 * record structs that bundle the details of a video ad or an NPC gacha result. Nothing here sends
 * or checks data. The enum numbers are written out, so reordering members doesn't change them.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Pallmere.Game.Diagnostics;

public enum BuildAction
{
    Buy = 0,
    Place = 1,
    Complete = 2,
    Store = 3,
    Move = 4,
    Repair = 5,
    Rotate = 6,
    Build = 7,
    Upgrade = 8,
}

public enum OrderAction
{
    ReceivedNew = 0,
    Removed = 1,
    Completed = 2,
}

public enum CutsceneAction
{
    Start = 0,
    Finish = 1,
}

public enum TrackingTransparencyAction
{
    Accept = 0,
    Decline = 1,
    Suppressed = 2,
    Shown = 3,
}

public enum VideoAdAction
{
    /// <summary>
    /// Serializers that honour EnumMember write these strings instead of the C# names, so renaming
    /// a member leaves the recorded text unchanged.
    /// </summary>
    [EnumMember(Value = "see")] See = 0,
    [EnumMember(Value = "watch_start")] WatchStart = 1,
    [EnumMember(Value = "watch_finish")] WatchFinish = 2,
    [EnumMember(Value = "error")] Error = 3,
    [EnumMember(Value = "dismiss")] Dismiss = 4,
}

/// <summary>The values that every record about a video contains.</summary>
/// <param name="TimeSinceLastWatch">The time in seconds, or <see cref="NeverWatched"/>.</param>
public readonly record struct VideoAdTrackingData(
    int VideoAdId, string AdType, VideoAdAction Action, int RemainingViews, int ViewCap, int TimeSinceLastWatch, string? Provider,
    int ErrorId)
{
    /// <summary>
    /// Negative, so it can't be confused with 0, an ad watched less than a second ago.
    /// </summary>
    public const int NeverWatched = -1;
}

public readonly record struct NpcGachaAssignmentTrackingData(
    Key TargetType,
    ZoneArchetype BoostArchetype,
    int BoostAmount,
    int ReplacedBoostAmount,
    string NpcName,
    int NpcLevel,
    string? ReplacedNpcName,
    int ReplacedNpcLevel);

/// <summary>
/// The "property:" target puts each JSON name on the generated property; otherwise it would belong
/// to the constructor parameter.
/// </summary>
public readonly record struct NpcGachaTrackingPackReward(
    [property: JsonProperty("npc_id")] string NpcType,
    [property: JsonProperty("npc_rarity")] string? RarityName = null,
    [property: JsonProperty("npc_rarity_rank")] int Rarity = 0,
    [property: JsonProperty("was_converted")] bool WasConvertedToFilm = false);
