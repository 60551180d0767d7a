namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>A line for each speaker. Its text is a key of the language files: the name followed by the line's number, from 1.</summary>
    public static Key Dialog(string name, params Key[] speakers) => Declare(NewKey(name.Replace('.', '_')), ZoneArchetype.DialogType)
        .With(new ZoneDialogConfig
        {
            Messages = [.. speakers.Select((speaker, index) => new ZoneDialogMessage { Speaker = speaker, Text = $"{name}{index + 1}" })],
        });
}
