namespace Pallmere.Game.Events;

/// <summary>A window with a page and a badge for each tab. It keeps its tab from one opening to the next.</summary>
/// <typeparam name="TTab">The tabs and the pages stand in the template in the order of its values.</typeparam>
public abstract class EventTabWindow<TTab> : EventScreenView
    where TTab : struct, Enum
{
    private static readonly TTab[] Tabs = Enum.GetValues<TTab>();

    [UiRef] public TabButtonComponent[] TabButtons = [];

    /// <summary>All switched off in the template.</summary>
    [UiRef] public SceneObject[] Pages = [];

    public TTab CurrentTab { get; protected set; }

    /// <summary>Shows the page anew, also if it is the current one. A tab that isn't offered gives way to the first that is.</summary>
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

    /// <summary>Fills a page that has just been switched on.</summary>
    protected abstract void ShowTab(TTab tab);

    protected virtual bool HasNews(TTab tab) => false;

    protected virtual bool IsOffered(TTab tab) => true;

    /// <summary>Asked once at each opening.</summary>
    protected virtual TTab ChooseTab(IUiData? data) => CurrentTab;

    protected void UpdateTabNotifications()
    {
        foreach (var (tab, button) in Tabs.Zip(TabButtons))
            button.Badge?.Show(HasNews(tab));
    }

    /// <summary>Until the window closes.</summary>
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
