/*
 * Dialog settings and the chapters and messages they consist of.
 */
namespace Modules.ZoneSimulation.Config;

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
    /// <summary>
    /// Null or empty means there is nothing to show: ZoneDialogLogic doesn't schedule such a
    /// chapter.
    /// </summary>
    public List<ZoneDialogMessage> Messages;
}

[JsonRecord]
public struct ZoneDialogMessage
{
    public Key Speaker;
    public string Text;
}
