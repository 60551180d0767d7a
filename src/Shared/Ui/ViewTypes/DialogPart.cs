using Modules.Translation;

namespace Pallmere.Shared.Ui.ViewTypes;

/// <summary>One line that a character says.</summary>
public sealed class DialogPart
{
    public TranslatedText TranslatedText;

    /// <summary>The icon, or <c>None</c>.</summary>
    public Key OptionalIcon;
}
