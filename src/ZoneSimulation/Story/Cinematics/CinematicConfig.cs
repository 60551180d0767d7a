/*
 * Settings of a cinematic, looked up by its key in ZoneCinematicLogic.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCinematicConfig : IZoneKeyConfig
{
    public readonly Key KeyId => Cinematic;

    public Key Cinematic;
    /// <summary>
    /// An invalid id lets the cinematic play on any stage.
    /// </summary>
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageFilter;
    public bool InGameCinematic;
    public bool UnSkippable;
    public bool WaitForMainHud;
    /// <summary>
    /// Negative setting: the default, false, means that the player's interaction is aborted.
    /// </summary>
    public bool DontAbortInteraction;
    public bool ShowMergeNudgeEffect;
    public bool ShowMergeHintFingerEffect;
    public EntityId SequentialCinematicSyncId;
}
