namespace Modules.ZoneSimulation.Logic;

internal static class DialogDesign
{
    /// <summary>Returns a dialog. It has no messages for <c>None</c>.</summary>
    public static ZoneDialogChapter GetDialog(this IZoneGameDesign design, Key dialog) =>
        new() { Messages = dialog == Key.None ? [] : design.DialogConfigs.Get(dialog).Messages };
}
