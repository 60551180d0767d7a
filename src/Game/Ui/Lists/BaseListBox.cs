/*
 * Holds an array of options and an index into it, which two buttons move by one. Init and both
 * buttons go through SetIndex, which brings the index into range, switches the buttons, lets the
 * subclass draw in OnUpdateView and then raises OnValueChanged.
 */
namespace Pallmere.Game.Ui;

/// <summary>Lets the player choose an option with two buttons.</summary>
public abstract class BaseListBox<T> : Component
{
    [UiRef] public Button Previous = null!;
    [UiRef] public Button Next = null!;

    /// <summary>Raised with the selected index after every update.</summary>
    public event Action<int>? OnValueChanged;

    public T[] Options { get; private set; } = [];

    public bool AllowOptionCycling { get; set; }

    /// <summary>The selected index, or -1 without options. Setting it doesn't update the view.</summary>
    public int SelectedIndex { get; set; } = -1;

    protected bool HasSelection => SelectedIndex >= 0 && SelectedIndex < Options.Length;

    public void Init(T[] options, int defaultSelectionIndex, bool allowOptionCycling)
    {
        // Options and cycling are set first because SetIndex reads both.
        Options = options;
        AllowOptionCycling = allowOptionCycling;
        SetIndex(defaultSelectionIndex);
    }

    public void SetIndex(int index)
    {
        var count = Options.Length;
        // The remainder is taken twice because % keeps the sign: with 5 options, -1 gives -1, then
        // 4, the last option. Without cycling, -1 is clamped to 0.
        SelectedIndex = count == 0 ? -1 : AllowOptionCycling ? (index % count + count) % count : Math.Clamp(index, 0, count - 1);
        Previous.Interactable = count > 0 && (AllowOptionCycling || SelectedIndex > 0);
        Next.Interactable = count > 0 && (AllowOptionCycling || SelectedIndex < count - 1);
        OnUpdateView();
        OnValueChanged?.Invoke(SelectedIndex);
    }

    protected abstract void OnUpdateView();

    protected override void OnCreated()
    {
        Previous.Clicked.Add(() => SetIndex(SelectedIndex - 1));
        Next.Clicked.Add(() => SetIndex(SelectedIndex + 1));
    }
}
