namespace Pallmere.Game.Ui;

/// <summary>Numbers the toggles among its children and shows the page of the selected one.</summary>
public sealed class TabBarView : Component
{
    /// <summary>The pages in the order of the tabs. There may be none.</summary>
    public IReadOnlyList<SceneObject> Pages
    {
        get;
        set
        {
            field = value;
            ShowPage();
        }
    } = [];

    /// <summary>Raised with the index of the tab that the player or <see cref="Select"/> has chosen.</summary>
    public Signal<int> Changed { get; } = new();

    public List<Toggle> Tabs => field ??= [.. SceneObject.Children.Select(static child => child.Get<Toggle>()).OfType<Toggle>()];

    public int SelectedIndex { get; private set; }

    public void Select(int index)
    {
        Tabs[index].IsOn = true;
        OnChosen(index);
    }

    protected override void OnCreated()
    {
        foreach (var (index, tab) in Tabs.Index())
        {
            tab.SetSilently(index == SelectedIndex);
            tab.Changed.Add(isOn => OnChosen(isOn ? index : SelectedIndex));
        }
    }

    private void OnChosen(int index)
    {
        if (index == SelectedIndex)
            return;
        SelectedIndex = index;
        ShowPage();
        Changed.Raise(index);
    }

    private void ShowPage()
    {
        foreach (var (index, page) in Pages.Index())
            page.ActiveSelf = index == SelectedIndex;
    }
}
