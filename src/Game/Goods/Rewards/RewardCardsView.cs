namespace Pallmere.Game.Goods;

/// <summary>
/// Shows the oldest reward of the HUD's queue. It grants nothing, but whoever asked for it may do so in the callback: that is called
/// exactly once, however the screen closes.
/// </summary>
public abstract class RewardCardsView : GameUiView, IBackKeyHandler, IResizeObserver
{
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IRewardViewFactoryService RewardViewFactoryService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label TitleText = null!;
    [UiRef] public Button ClaimButton = null!;
    [UiRef] public Label ClaimButtonText = null!;

    /// <summary>For a prize: takes the rewards, and the player home to put it up.</summary>
    [UiRef] public Button PlaceButton = null!;
    [UiRef] public Button Background = null!;

    /// <summary>Shown once the cards exist.</summary>
    [UiRef] public SceneObject RewardParent = null!;

    /// <summary>Rewards beyond these aren't shown.</summary>
    [UiRef] public Rectangle[] RewardItemSlots = [];

    /// <summary>Behind the rewards. A few stand without it, and large.</summary>
    [UiRef] public SceneObject Card = null!;

    [UiRef] public GridLayout Rewards = null!;

    private const int MostWithoutCard = 4;
    private const float Gap = 28;

    private readonly List<RewardScreenItemView> _rewardItems = [];
    private RewardScreenViewData? _unclaimed;
    private int _currentItemIndex;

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
        var wanted = count <= MostWithoutCard / 2 ? 2.7f : count <= MostWithoutCard ? 1.8f : 1;
        var scale = Math.Min(wanted, Math.Max(1, ((Rectangle)Transform).Size.X / (count * (Rewards.Cell.X + Gap))));
        var growth = Rewards.Cell * (scale - 1);
        Rewards.Gap = new Vector2(Gap) + growth;
        Rewards.Padding = new Insets(0, growth.Y / 2, 0, growth.Y / 2);
        foreach (var slot in RewardItemSlots)
            slot.LocalScale = new Vector3(scale);
    }

    protected abstract void Present(RewardScreenViewData data);

    /// <summary>The click before the cards exist.</summary>
    protected abstract void OpenContainer();

    /// <summary>After the screen was told to close, before the callback.</summary>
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
        Card.ActiveSelf = data.Rewards.Count > MostWithoutCard;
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

    /// <summary>Each card that has turned shows the next.</summary>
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
        // First, for it holds the next reward back.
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
