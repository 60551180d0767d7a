using Game.Utils;

namespace Pallmere.Game.Hud;

/// <summary>
/// Makes short texts float upwards, from an edge or the middle of the screen or from a place in the world. Texts that come together from the
/// same place follow one another.
/// </summary>
public sealed class TextUserFeedbackView : GameUiView, IUpdate
{
    public const int NotificationInstanceCount = 10;

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public Template NotificationTextTemplate = null!;
    [UiRef] public TextSettings[] TextSettings = [];
    [UiRef] public Rectangle LeftAnchor = null!;
    [UiRef] public Rectangle TopAnchor = null!;
    [UiRef] public Rectangle RightAnchor = null!;
    [UiRef] public Rectangle BottomAnchor = null!;
    [UiRef] public Rectangle CenterAnchor = null!;

    private readonly List<NotificationTextView> _activeNotificationTextViews = new(NotificationInstanceCount);
    private readonly List<ShowNotificationTextEvent> _waiting = [];
    private SimplePool<NotificationTextView> _notificationTextViewPool = null!;

    public bool IsShowingText => _activeNotificationTextViews.Count > 0;

    public void Update()
    {
        for (var i = 0; i < _waiting.Count; i++)
        {
            if (TryShow(_waiting[i]))
                _waiting.RemoveAt(i--);
        }
    }

    protected override void OnLoaded() =>
        _notificationTextViewPool = new SimplePool<NotificationTextView>(MakeView, NotificationInstanceCount);

    protected override void OnOpenedView() => MessageHub.Subscribe<ShowNotificationTextEvent>(OnNotificationReceived, this);

    protected override void OnClosed()
    {
        _waiting.Clear();
        while (_activeNotificationTextViews is [.., var newest])
            RemoveActiveNotification(newest);
    }

    private void OnNotificationReceived(ShowNotificationTextEvent notice)
    {
        var origin = OriginOf(notice);
        var isDuplicate = notice.DiscardDuplicates
            && _activeNotificationTextViews.Exists(view => view.HasEventMatchingData(notice, origin));
        if (!isDuplicate && !_waiting.Contains(notice) && _activeNotificationTextViews.Count + _waiting.Count < NotificationInstanceCount
            && !TryShow(notice))
        {
            _waiting.Add(notice);
        }
    }

    /// <returns>False if the text before it still covers the place.</returns>
    private bool TryShow(ShowNotificationTextEvent notice)
    {
        var origin = OriginOf(notice);
        if (_activeNotificationTextViews.Exists(view => view.Covers(origin)))
            return false;
        var view = _notificationTextViewPool.Spawn();
        _activeNotificationTextViews.Add(view);
        view.Show(notice, RemoveActiveNotification, origin, SettingsOf(notice.RarityLevel) ?? SettingsOf(RarityLevel.Normal)!);
        return true;
    }

    private TextSettings? SettingsOf(RarityLevel rarity) => Array.Find(TextSettings, settings => settings.Rarity == rarity);

    private Vector3 OriginOf(ShowNotificationTextEvent notice)
    {
        switch (notice.SpawnPosition)
        {
            case SpawnPositions.Left: return LeftAnchor.LocalPosition;
            case SpawnPositions.Top: return TopAnchor.LocalPosition;
            case SpawnPositions.Right: return RightAnchor.LocalPosition;
            case SpawnPositions.Bottom: return BottomAnchor.LocalPosition;
            case SpawnPositions.Center: return CenterAnchor.LocalPosition;
            case SpawnPositions.ScreenSpacePosition: return notice.WorldSpacePosition;
            case SpawnPositions.WorldSpacePosition:
                var camera = GameWorldReferenceService.GameCamera!.Camera;
                return new Vector3(ScreenSpaceUtil.WorldToVirtualCameraSpace(notice.WorldSpacePosition, camera, Canvas), 0);
            default:
                PallmereCoreLogger.Error($"Unknown spawn position: {notice.SpawnPosition} for {notice}");
                return Vector3.Zero;
        }
    }

    private void RemoveActiveNotification(NotificationTextView view)
    {
        _activeNotificationTextViews.Remove(view);
        view.Hide();
        _notificationTextViewPool.Despawn(view);
    }

    private NotificationTextView MakeView()
    {
        var view = NotificationTextTemplate.Instantiate(SceneObject);
        view.ActiveSelf = false;
        return view.Get<NotificationTextView>()!;
    }
}
