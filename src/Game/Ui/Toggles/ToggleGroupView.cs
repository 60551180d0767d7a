namespace Pallmere.Game.Ui;

/// <summary>
/// Shows a tab for each of several types. It needs one <see cref="ToggleView"/> among its children, and copies that for the others.
/// </summary>
public sealed class ToggleGroupView : SubPresenter
{
    /// <summary>Whether each update selects the last tab again, or else the first one that is available.</summary>
    public bool AutoSelectPrevious;

    private int _lastSelectedToggle = -1;
    private Action<int>? _onToggleClicked;
    private bool _isUpdated;

    public readonly record struct ToggleData(
        Key ZoneType, UnlockState UnlockState = UnlockState.Unlocked, EntityId EntityId = default, bool IsInteractable = true)
    {
        public bool CanBeSelected => UnlockState == UnlockState.Unlocked && IsInteractable;
    }

    public List<ToggleView> Toggles { get; set; } = [];

    /// <param name="onTogglePressed">Called with the index of the selected tab, or -1.</param>
    public void UpdateView(IReadOnlyList<ToggleData> toggleData, Action<int>? onTogglePressed)
    {
        _onToggleClicked = onTogglePressed;
        UpdateToggles(toggleData);
        AutoSelectToggle(toggleData);
        _isUpdated = true;
    }

    public void DeselectToggles() => Toggles.ForEach(static toggle => toggle.Deselect());

    protected override void OnOpened() => _isUpdated = false;

    private void CollectToggles() =>
        Toggles = [.. SceneObject.Children.Select(static child => child.Get<ToggleView>()).OfType<ToggleView>()];

    private void UpdateToggles(IReadOnlyList<ToggleData> toggleData)
    {
        CollectToggles();
        while (Toggles.Count < toggleData.Count)
            Toggles.Add(Toggles[0].CreateSiblingInstance());
        for (var i = 0; i < Toggles.Count; i++)
        {
            if (i < toggleData.Count)
                Toggles[i].Init(toggleData[i], i, OnToggleClicked);
            else
                Toggles[i].Disable();
        }
    }

    private void AutoSelectToggle(IReadOnlyList<ToggleData> toggleData)
    {
        var index = AutoSelectPrevious ? Enumerable.Range(0, toggleData.Count).Prepend(_lastSelectedToggle).FirstOrDefault(IsOpen, -1) : -1;
        if (index >= 0)
        {
            Toggles[index].Select();
            return;
        }

        _lastSelectedToggle = -1;
        _onToggleClicked?.Invoke(-1);

        bool IsOpen(int tab) => tab >= 0 && tab < toggleData.Count && toggleData[tab].CanBeSelected;
    }

    private void OnToggleClicked(int index)
    {
        if (_isUpdated && index == _lastSelectedToggle)
            return;
        _lastSelectedToggle = index;
        _onToggleClicked?.Invoke(index);
    }
}
