/*
 * Fills a character card and reports clicks on it to whoever subscribes to its events. SetData
 * stores the character and whether it is unlocked, and the click handlers read both at the time of
 * the click. A locked card therefore stays silent, and so does a card that has not been given data
 * yet. The selection frame is controlled separately through SetSelectedState, but SetData resets
 * it.
 */
namespace Pallmere.Game.People;

/// <summary>Shows a character and the progress of the friendship. A locked character is only a silhouette.</summary>
public sealed class FriendshipOverviewItemView : CharacterWidget
{
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public LocalizedMeshText NameText = null!;
    [UiRef] public LocalizedMeshText FriendshipStatus = null!;
    [UiRef] public SceneObject LevelGroup = null!;
    [UiRef] public Label LevelText = null!;
    [UiRef] public ProgressBarSizeDeltaView LevelProgress = null!;
    [UiRef] public SceneObject MaxLevel = null!;
    [UiRef] public SceneObject QuestionMarkIcon = null!;
    [UiRef] public SceneObject AdventureIcon = null!;
    [UiRef(Own = true)] public Panel Background = null!;
    [UiRef(Optional = true)] public UiDynamicReferenceComponent? ReferenceComponent;
    [UiRef(Optional = true)] public Button? Button;
    [UiRef(Optional = true)] public SceneObject? ButtonGroup;
    [UiRef(Optional = true)] public Button? AdventureButton;
    [UiRef(Optional = true)] public Button? DetailButton;

    public PanelStyle? DefaultBg;
    public PanelStyle? HighlightBg;

    /// <summary>
    /// Kept for Report, because the handlers are added once in OnCreated while the card can be
    /// given another character later.
    /// </summary>
    private Key _npcType;
    private bool _isUnlocked;

    public event Action<Key>? OnSelectNpc;
    public event Action<Key>? OnSelectAsBuddy;
    public event Action<Key>? OnOpenNpcDetails;

    public void SetData(Key npcType, bool isUnlocked, Color mysteryNpcColor)
    {
        _npcType = npcType;
        _isUnlocked = isUnlocked;
        Image.ZoneType = npcType;
        // White leaves the picture's colours as they are, while the mystery colour tints it into
        // the silhouette.
        Image.Color = isUnlocked ? Color.White : mysteryNpcColor;
        ReferenceComponent?.Reference = new UiReferenceKey(Key.UIFriendshipCard, TypeFilter: npcType);
        AdventureIcon.ActiveSelf = npcType == Player.Friendship.SelectedNpc;
        LevelGroup.ActiveSelf = NameText.SceneObject.ActiveSelf = FriendshipStatus.SceneObject.ActiveSelf = isUnlocked;
        QuestionMarkIcon.ActiveSelf = !isUnlocked;
        // The reset comes before the early return, so a card that showed a character at the
        // highest level loses its highlight when it is reused for a locked one.
        Background.Style = DefaultBg;
        SetSelectedState(false);
        // The name and the status are already hidden for a locked character, so their old texts
        // can remain.
        if (!isUnlocked)
            return;

        var levels = InfoService.Stage.LevelData;
        var level = levels.GetLevel(npcType);
        var points = levels.GetXp(npcType);
        var needed = levels.GetXpForNextLevel(npcType, -1);
        NameText.Key = UiLoca.LocaName(npcType);
        FriendshipStatus.Key = Player.TitleKey(level);
        LevelText.Text = $"{level}";
        MaxLevel.ActiveSelf = level >= Player.Friendship.GetMaxLevel();
        // Reads back the flag set in the line above. If the highest level is 10, level 10 gets the
        // highlight and level 9 the default style.
        Background.Style = MaxLevel.ActiveSelf ? HighlightBg : DefaultBg;
        LevelProgress.ShowCount(points, needed, animated: true);
    }

    public void SetSelectedState(bool isSelected) => ButtonGroup?.ActiveSelf = isSelected;

    protected override void OnCreated()
    {
        // The event is read inside the lambda, at the click, so subscribers that are added after
        // OnCreated are called too.
        Button?.Clicked.Add(() => Report(OnSelectNpc));
        AdventureButton?.Clicked.Add(() => Report(OnSelectAsBuddy));
        DetailButton?.Clicked.Add(() => Report(OnOpenNpcDetails));
    }

    /// <summary>
    /// Drops the click if the character is locked, and does nothing if the event has no
    /// subscribers.
    /// </summary>
    private void Report(Action<Key>? press)
    {
        if (_isUnlocked)
            press?.Invoke(_npcType);
    }
}
