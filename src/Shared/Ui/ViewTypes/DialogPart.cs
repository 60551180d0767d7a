using Modules.Translation;

namespace Pallmere.Shared.Ui.ViewTypes;

/// <summary>One line of what a character says.</summary>
public sealed class DialogPart
{
    public TranslatedText TranslatedText;

    /// <summary><c>None</c> for a line without an icon.</summary>
    public Key OptionalIcon;
}
