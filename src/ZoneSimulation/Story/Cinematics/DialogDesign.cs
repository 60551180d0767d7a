/*
 * Turns a dialog key into a chapter, passing on the message list from the design without copying
 * it.
 */
namespace Modules.ZoneSimulation.Logic;

internal static class DialogDesign
{
    /// <summary>Without messages for <c>None</c>.</summary>
    public static ZoneDialogChapter GetDialog(this IZoneGameDesign design, ZoneTypeNames.Key dialog) =>
        new() { Messages = dialog == ZoneTypeNames.Key.None ? [] : design.DialogConfigs.Get(dialog).Messages };
}
