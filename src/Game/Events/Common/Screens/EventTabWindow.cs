namespace Pallmere.Game.Events;

/// <summary>A window with tabs, each of which has a page and a badge. The window opens with the tab that was shown last.</summary>
/// <typeparam name="TTab">The tabs and the pages stand in the template in the order of its values.</typeparam>
public abstract class EventTabWindow<TTab> : EventScreenView
    where TTab : struct, Enum
{
    private static readonly TTab[] Tabs = Enum.GetValues<TTab>();

    [UiRef] public TabButtonComponent[] TabButtons = [];

    /// <summary>The pages, which the template switches off.</summary>
    [UiRef] public SceneObject[] Pages = [];

    public TTab CurrentTab { get; protected set; }

    /// <summary>
    /// Shows the page, or updates it if it is visible already. If the tab isn't available, the first one that is opens instead.
    /// </summary>
    public void OpenTab(TTab tab)
    {
        if (!Tabs.Contains(tab))
            throw new ArgumentOutOfRangeException(nameof(tab));
        CurrentTab = IsOffered(tab) ? tab : Array.Find(Tabs, IsOffered);
        Array.ForEach(Pages, static page => page.ActiveSelf = false);
        foreach (var (each, button) in Tabs.Zip(TabButtons))
        {
            button.SceneObject.ActiveSelf = IsOffered(each);
            button.Toggle.SetSilently(each.Equals(CurrentTab));
        }

        Pages[Array.IndexOf(Tabs, CurrentTab)].ActiveSelf = true;
        ShowTab(CurrentTab);
        UpdateTabNotifications();
    }

    public sealed override void SetInitialData(IUiData? data) => OpenTab(ChooseTab(data));

    /// <summary>Fills a page that was just switched on.</summary>
    protected abstract void ShowTab(TTab tab);

    protected virtual bool HasNews(TTab tab) => false;

    protected virtual bool IsOffered(TTab tab) => true;

    /// <summary>Returns the tab with which the window opens.</summary>
    protected virtual TTab ChooseTab(IUiData? data) => CurrentTab;

    protected void UpdateTabNotifications()
    {
        foreach (var (tab, button) in Tabs.Zip(TabButtons))
            button.Badge?.Show(HasNews(tab));
    }

    /// <summary>Updates the badges after each of these messages, until the window closes.</summary>
    protected void UpdateTabNotificationsOn<T>() where T : IMessage => MessageHub.Subscribe<T>(_ => UpdateTabNotifications(), this);

    protected override void OnLoaded()
    {
        foreach (var (tab, button) in Tabs.Zip(TabButtons))
        {
            button.Toggle.Changed.Add(isOn =>
            {
                if (isOn && !tab.Equals(CurrentTab))
                    OpenTab(tab);
            });
        }
    }

    protected override void OnClosed() => Array.ForEach(Pages, static page => page.ActiveSelf = false);
}
