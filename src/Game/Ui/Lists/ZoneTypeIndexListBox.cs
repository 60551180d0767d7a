namespace Pallmere.Game.Ui;

/// <summary>Lets the player choose one of several types, and shows its number.</summary>
[Spare]
public sealed class ZoneTypeIndexListBox : BaseListBox<Key>
{
    [UiRef] public Label LabelField = null!;

    public Key Selected => HasSelection ? Options[SelectedIndex] : Key.None;

    public void Init(List<Key> options, Key defaultSelection, bool allowOptionCycling) =>
        Init([.. options], Math.Max(0, options.IndexOf(defaultSelection)), allowOptionCycling);

    protected override void OnUpdateView() => LabelField.Text = HasSelection ? $"{SelectedIndex + 1}/{Options.Length}" : "";
}
