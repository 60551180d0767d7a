namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>
    /// Declares a dialog with one message for each speaker. The name of a message in the language files is that of the dialog, followed by
    /// the number of the message, beginning with 1.
    /// </summary>
    public static Key Dialog(string name, params Key[] speakers) => Declare(NewKey(name.Replace('.', '_')), ZoneArchetype.DialogType)
        .With(new ZoneDialogConfig
        {
            Messages = [.. speakers.Select((speaker, index) => new ZoneDialogMessage { Speaker = speaker, Text = $"{name}{index + 1}" })],
        });
}
