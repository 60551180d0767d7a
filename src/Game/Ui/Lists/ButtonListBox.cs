/*
 * Draws the selected string into a label, either as it stands or as a key for Loca.GetText.
 */
namespace Pallmere.Game.Ui;

/// <summary>Lets the player choose one of several texts.</summary>
public sealed class ButtonListBox : BaseListBox<string>
{
    [UiRef] public Label LabelField = null!;

    private bool _localizeStrings;

    public void Init(string[] options, bool localizeStrings, int defaultSelectionIndex, bool allowOptionCycling)
    {
        // Set before the inherited Init, which already draws the label through OnUpdateView and so
        // reads this flag.
        _localizeStrings = localizeStrings;
        Init(options, defaultSelectionIndex, allowOptionCycling);
    }

    protected override void OnUpdateView() =>
        LabelField.Text = !HasSelection ? "" : _localizeStrings ? Loca.GetText(Options[SelectedIndex]) : Options[SelectedIndex];
}
