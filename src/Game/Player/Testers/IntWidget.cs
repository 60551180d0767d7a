/*
 * Reads a whole number from the text field, ignoring zero-width spaces; text that is no number
 * gives null.
 */
using System.Globalization;

namespace Pallmere.Game.Player;

public sealed class IntWidget : AbstractCheatParameterWidget
{
    [UiRef] public InputField Input = null!;

    public override object? GetCheatParameterValue() =>
        int.TryParse(Input.Text.Replace("\u200b", "", StringComparison.Ordinal), CultureInfo.InvariantCulture, out var number)
            ? number
            : null;
}
