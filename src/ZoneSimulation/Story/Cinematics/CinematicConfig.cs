namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneCinematicConfig : IZoneKeyConfig
{
    public readonly Key KeyId => Cinematic;

    public Key Cinematic;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageFilter;
    public bool InGameCinematic;
    public bool UnSkippable;
    public bool WaitForMainHud;
    public bool DontAbortInteraction;
    public bool ShowMergeNudgeEffect;
    public bool ShowMergeHintFingerEffect;
    public EntityId SequentialCinematicSyncId;
}

[JsonRecord]
public struct ZoneDialogConfig : IZoneKeyConfig
{
    public readonly Key KeyId => Dialog;

    public Key Dialog;
    public Key PreviousDialog;
    public List<ZoneDialogMessage> Messages;
}

[JsonRecord]
public struct DialogConfig
{
    public List<ZoneDialogChapter> Sections;
}

[JsonRecord]
public struct ZoneDialogChapter
{
    public List<ZoneDialogMessage> Messages;
}

[JsonRecord]
public struct ZoneDialogMessage
{
    public Key Speaker;
    public string Text;
}
