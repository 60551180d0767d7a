namespace Pallmere.Game.Goods;

/// <summary>
/// Shows the oldest reward in the HUD's queue. It doesn't grant anything itself. The callback of the code that has requested the screen is
/// called exactly once, however the screen closes.
/// </summary>
public abstract class RewardCardsView : GameUiView, IBackKeyHandler, IResizeObserver
{
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IRewardViewFactoryService RewardViewFactoryService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IUiServiceWrapper UiService = null!;

    [UiRef] public Label TitleText = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public Label ClaimButtonText = null!;

    /// <summary>The button for a prize. It takes the rewards, and leads the player home to place the prize.</summary>
    [UiRef] public Button PlaceButton = null!;
    [UiRef] public Button Background = null!;

    /// <summary>Visible when the cards have been created.</summary>
    [UiRef] public SceneObject RewardParent = null!;

    /// <summary>The slots for cards. Further rewards aren't shown.</summary>
    [UiRef] public Rectangle[] RewardItemSlots = [];

    /// <summary>
    /// The background of the rewards. If there are only a few and no window is open behind them, they are larger and have none.
    /// </summary>
    [UiRef] public SceneObject Card = null!;

    [UiRef] public GridLayout Rewards = null!;

    private const int MostWithoutCard = 4;
    private const float Gap = 28;
    private const float CardRim = 48;

    private readonly List<RewardScreenItemView> _rewardItems = [];
    private RewardScreenViewData? _unclaimed;
    private int _currentItemIndex;

    private float RoomForRewards =>
        Card.ActiveSelf ? ((Rectangle)Card.Transform).Size.X - CardRim * 2 : ((Rectangle)Transform).Size.X;

    private bool HasHiddenCards => _currentItemIndex < _rewardItems.Count;

    public void OnBackKey()
    {
        if (Interactable)
            OnClaimRewardClicked();
    }

    public override void CloseView()
    {
        var claimed = TakeUnclaimed();
        base.CloseView();
        Claim(claimed);
    }

    /// <summary>Shows a few rewards large. Their slots grow around their middles, so the grid makes room between them.</summary>
    public void OnResized()
    {
        var count = _rewardItems.Count;
        if (count == 0)
            return;
        var wanted = count <= MostWithoutCard / 2 ? Card.ActiveSelf ? 2 : 2.7f : count <= MostWithoutCard ? 1.8f : 1;
        var scale = Math.Min(wanted, Math.Max(1, RoomForRewards / (count * (Rewards.Cell.X + Gap))));
        var growth = Rewards.Cell * (scale - 1);
        Rewards.Gap = new Vector2(Gap) + growth;
        Rewards.Padding = new Insets(0, growth.Y / 2, 0, growth.Y / 2);
        foreach (var slot in RewardItemSlots)
            slot.LocalScale = new Vector3(scale);
    }

    protected abstract void Present(RewardScreenViewData data);

    /// <summary>Called for a click before the cards have been created.</summary>
    protected abstract void OpenContainer();

    /// <summary>Called after the screen was told to close and before the callback.</summary>
    protected abstract void SendOff(RewardScreenViewData data);

    protected override void OnLoaded()
    {
        ClaimButton.Clicked.Add(OnClaimRewardClicked);
        Background.Clicked.Add(OnClaimRewardClicked);
        PlaceButton.Clicked.Add(ClaimAndPlace);
    }

    protected override void OnOpeningView()
    {
        RewardParent.ActiveSelf = false;
        if (!MainHudService.HasRewardData())
        {
            CloseView();
            return;
        }

        var data = MainHudService.PopNextReward();
        _unclaimed = data;
        TitleText.Text = string.IsNullOrEmpty(data.TitleText) ? Loca.GetText("ui.rewardsWindow.gainedRewards") : data.TitleText;
        ClaimButtonText.Text = string.IsNullOrEmpty(data.ConfirmButtonText)
            ? Loca.GetText("ButtonTexts.claimReward2")
            : data.ConfirmButtonText;
        PlaceButton.SceneObject.ActiveSelf = data.Rewards.Exists(InfoService.IsPrize);
        Present(data);
    }

    protected override void OnClosingView()
    {
        foreach (var card in _rewardItems.Where(static card => card.IsRunning))
            card.Show(false);
        Claim(TakeUnclaimed());
    }

    protected void CreateRewardViews()
    {
        var data = _unclaimed!.Value;
        RewardParent.ActiveSelf = true;
        Card.ActiveSelf = data.Rewards.Count > MostWithoutCard || IsOverWindow();
        _rewardItems.Clear();
        _currentItemIndex = 0;
        foreach (var (i, slot) in RewardItemSlots.Index())
        {
            RemoveChildren(slot);
            slot.SceneObject.ActiveSelf = i < data.Rewards.Count;
            if (i >= data.Rewards.Count)
                continue;
            _rewardItems.Add(
                RewardViewFactoryService.ProduceItemView(data.Rewards[i], slot.SceneObject, data.NpcType, data.RewardAlreadyApplied));
            _rewardItems[i].Tile?.ActiveSelf = Card.ActiveSelf;
            _rewardItems[i].OnFlipAnimationDone += ShowNextCard;
        }

        OnResized();
    }

    /// <summary>Shows the next card. Each card does this when it has been turned over.</summary>
    protected void ShowNextCard()
    {
        if (HasHiddenCards)
            _rewardItems[_currentItemIndex++].Show(true);
    }

    protected void OpenAllRewards(bool skipAnimation)
    {
        while (HasHiddenCards)
            ShowNextCard();
        if (skipAnimation)
            _rewardItems.ForEach(static card => card.SkipAnimation());
    }

    private bool IsOverWindow() => UiService.GetOpenScreens().Any(
        screen => screen != this && screen.UiDefinition is UiViewType { LayerType: LayerType.Screen or LayerType.PopUp });

    private void OnClaimRewardClicked()
    {
        if (!RewardParent.ActiveSelf)
            OpenContainer();
        else if (HasHiddenCards)
            OpenAllRewards(skipAnimation: true);
        else
            CloseView();
    }

    private void ClaimAndPlace()
    {
        // This comes first, because placing the prize delays the next reward.
        MainHudService.PlacePrize(_unclaimed!.Value.Rewards.Find(InfoService.IsPrize).ZoneType);
        MessageHub.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());
        CloseView();
    }

    private RewardScreenViewData? TakeUnclaimed()
    {
        var data = _unclaimed;
        _unclaimed = null;
        return data;
    }

    private void Claim(RewardScreenViewData? claimed)
    {
        if (claimed is not { } data)
            return;
        SendOff(data);
        data.ClaimCallback?.Invoke();
    }
}
