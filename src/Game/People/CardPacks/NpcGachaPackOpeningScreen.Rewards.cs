/*
 * Takes a pack from the request to the claimed rewards. OnOpenPackDrop sends the request, after
 * which the server's event and the end of the animation can come in either order, and the later
 * one calls ShowPackRewards. That deals a face-down card for each shard, and the cards report back
 * until none is hidden. The buttons then offer to claim or to open another pack, and both ways go
 * through ResetRewards before the table continues.
 */
namespace Pallmere.Game.People;

/// <summary>Published when the last card of a pack has been turned.</summary>
public readonly record struct NpcGachaPackRewardsUnveiledEvent : IMessage;

// This part opens a pack. It sends the request, and shows the cards when the answer has arrived and the animation of the book has ended.
public sealed partial class NpcGachaPackOpeningScreen
{
    /// <summary>
    /// Keeps skipped cards in order while turning them almost at once: the card at step 4 waits
    /// 0.004 seconds.
    /// </summary>
    private const float SkippedRevealDelay = 0.001f;

    /// <summary>
    /// Clicks don't take the cards away sooner than this, because a player who clicks twice on "Reveal" would never see them.
    /// </summary>
    private const float SecondsToSeeCards = 0.8f;

    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IRewardViewFactoryService RewardViewFactoryService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;

    [UiRef] public SceneObject PackOpenSpinner = null!;
    [UiRef] public SceneObject RewardScreenRoot = null!;
    [UiRef] public GridLayout RewardScreenContentContainer = null!;
    [UiRef] public Button RewardScreenBackgroundCloseButton = null!;
    [UiRef] public Button RewardScreenRevealClaimButton = null!;
    [UiRef] public Label RewardScreenRevealClaimText = null!;
    [UiRef] public Button RewardScreenOpenAnotherButton = null!;
    [UiRef] public ZoneTypeImage RewardScreenOpenAnotherResource = null!;
    [UiRef] public Button RewardScreenOpenAnotherPriceButton = null!;
    [UiRef] public ZoneTypeImage RewardScreenOpenAnotherPriceResource = null!;
    [UiRef] public Label RewardScreenOpenAnotherPriceAmountText = null!;
    [UiRef] public PremiumButtonView RewardScreenOpenAnotherPremiumButton = null!;

    public Template RewardPrefab = null!;
    public float ShowRewardDelay = 0.125f;
    public float ShowUnveilDelay = 0.125f;
    public float RevealClaimButtonDelay = 1.2f;

    /// <summary>
    /// The cards that are still face down. Whether it is empty decides if the main button reveals
    /// or claims.
    /// </summary>
    private readonly List<NpcGachaPackOpeningReward> _hiddenRewards = [];
    /// <summary>
    /// Holds an answer that arrived while the pack's animation was still running, and is null
    /// otherwise.
    /// </summary>
    private Dictionary<Key, int>? _cachedOpenResponseRewards;
    private Key _packToOpen;
    private bool _packAnimationInProgress;
    private bool _skipPackOpenAnimation;
    /// <summary>
    /// Starts at negative infinity, so a pack without any cards can be claimed without waiting.
    /// </summary>
    private double _allRevealedAt = double.NegativeInfinity;

    /// <summary>
    /// Follows _packToOpen, so it is the price of the pack that was opened last.
    /// </summary>
    private ZoneIntData Price => InfoService.GameDesign.NpcGachaPackConfig.Get(_packToOpen).Price;

    private void WireRewardButtons()
    {
        RewardScreenBackgroundCloseButton.Clicked.Add(OnRevealClaimButtonPressed);
        RewardScreenRevealClaimButton.Clicked.Add(OnRevealClaimButtonPressed);
        RewardScreenOpenAnotherButton.Clicked.Add(OnOpenAnotherButtonPressed);
        RewardScreenOpenAnotherPriceButton.Clicked.Add(OnOpenAnotherButtonPressed);
        RewardScreenOpenAnotherPremiumButton.PremiumButton.Clicked.Add(OnOpenAnotherPremiumButtonPressed);
    }

    /// <summary>
    /// Returns to the state without an open pack. It leaves _skipPackOpenAnimation alone, because
    /// ShowPackRewards calls this first and DealCard reads the flag afterwards.
    /// </summary>
    private void ResetRewards()
    {
        // Cancels the delayed reveals and button changes, which would otherwise act on cards that
        // are removed below.
        StopAllRoutines();
        _hiddenRewards.Clear();
        RemoveChildren(RewardScreenContentContainer.Transform);
        RewardScreenRoot.ActiveSelf = false;
        PackOpenSpinner.ActiveSelf = false;
        _cachedOpenResponseRewards = null;
        _packAnimationInProgress = false;
    }

    private void OnOpenPackDrop(Key packKey)
    {
        _packToOpen = packKey;
        // Set before the request, because a failure can call back before the request returns, and
        // ClaimRewards then has to clear the flag.
        _packAnimationInProgress = true;
        InfoService.Server.NpcGachaModel.RequestCollectPack(
            packKey, useHardCurrency: false, () => CrashtrackingLogService.Log("Npc Gacha Pack open request success."), OnRequestFailed);

        void OnRequestFailed(PallmereErrorCode code)
        {
            CrashtrackingLogService.LogNonFatal("GachaPackOpenFailed", $"Code: {code}, Pack: {GameEnum.GetName(packKey)}");
            // The failure is logged in any case, but the answer can arrive after the screen is
            // gone, when there is no UI to reset.
            if (this.IsAlive())
                ClaimRewards();
        }
    }

    private void OnPackOpenedEvent(ZoneNpcGachaPackOpenedEvent opened)
    {
        if (opened.PackType == Key.NpcGachaPackDailyFree)
            UpdateDailyFreePackTimer();

        // Taken from the event, since a pack may also be opened without OnOpenPackDrop.
        _packToOpen = opened.PackType;
        // While the animation runs, the rewards wait in the cache for ShowRewardsOrSpinner.
        // Otherwise the spinner is waiting for them, and they are shown now.
        if (_packAnimationInProgress)
            _cachedOpenResponseRewards = opened.Rewards;
        else
            ShowPackRewards(opened.Rewards);
    }

    private void ShowRewardsOrSpinner(bool isSkipped)
    {
        // A request that failed at once has already ended the opening.
        if (!_packAnimationInProgress)
            return;

        _packAnimationInProgress = false;
        _skipPackOpenAnimation = isSkipped;
        // If the rewards are already there, ShowPackRewards hides the spinner again through
        // ResetRewards. If not, it turns until the event arrives.
        PackOpenSpinner.ActiveSelf = true;
        if (_cachedOpenResponseRewards is { } rewards)
            ShowPackRewards(rewards);
    }

    private void ShowPackRewards(Dictionary<Key, int> rewards)
    {
        ResetRewards();
        RewardScreenRoot.ActiveSelf = true;
        // A copy, because the cards count it down as they turn and the event's own dictionary
        // should keep its amounts.
        var remaining = new Dictionary<Key, int>(rewards);
        // Counts items and cards together, so the delays follow the order in the grid. One item
        // followed by 3 shards gives the cards steps 1 to 3.
        var step = 0;
        foreach (var (type, amount) in rewards.Where(static reward => reward.Value > 0))
        {
            // Rewards other than shards are shown openly at once with their full amount. They
            // never join _hiddenRewards, so there is nothing to turn.
            if (!ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.NpcGachaShard))
            {
                RewardViewFactoryService.ProduceItemView(type, amount, AddCell(), Key.None, rewardAlreadyApplied: false).Show(true);
                step++;
                continue;
            }

            // Each shard gets a card of its own: an amount of 3 deals 3 cards with 1 shard each.
            for (var i = 0; i < amount; i++)
                DealCard(type, remaining, step++);
        }

        RewardScreenRevealClaimText.Text = Translate("ButtonTexts.reveal");
        ShowButtons(RewardScreenRevealClaimButton);
        // Cleared only after dealing, because each DealCard call reads it, and the next pack must
        // start without it.
        _skipPackOpenAnimation = false;
    }

    /// <summary>Adds a place for a card. The grid scales the place, and the card's animations scale the card in it.</summary>
    private SceneObject AddCell() => new("Cell", RewardScreenContentContainer.SceneObject, new Rectangle());

    private void DealCard(Key shard, Dictionary<Key, int> remaining, int step)
    {
        var card = RewardPrefab.Instantiate(AddCell()).Get<NpcGachaPackOpeningReward>()!;
        _hiddenRewards.Add(card);
        card.SetData(shard, amount: 1, remaining, OnGachaRewardRevealed);
        // A skipped opening turns the cards straight away. Otherwise they only appear, for example
        // at step 4 after 4 * 0.125 = 0.5 seconds, and wait for the player.
        if (_skipPackOpenAnimation)
            After(step * SkippedRevealDelay, card.Reveal);
        else
            After(step * ShowRewardDelay, card.TriggerShowAnimation);
    }

    /// <summary>Calls the action later, unless the cards have been removed by then.</summary>
    private void After(float seconds, Action action)
    {
        // Runs as a routine of this screen, which is how StopAllRoutines in ResetRewards can
        // cancel it.
        StartRoutine(Wait());

        IEnumerator Wait()
        {
            yield return new WaitForSeconds(seconds);
            action();
        }
    }

    /// <summary>
    /// Serves the background and the main button alike: it turns the remaining cards if there are
    /// any, and claims the rewards if there are none.
    /// </summary>
    private void OnRevealClaimButtonPressed()
    {
        if (_hiddenRewards.Count == 0)
        {
            if (Time.Now - _allRevealedAt >= SecondsToSeeCards)
                ClaimRewards();
            return;
        }

        // Goes through a copy, because each reveal removes its card from the list. Three hidden
        // cards turn after 0, 0.125 and 0.25 seconds. Pressing again meanwhile schedules them
        // twice, which Reveal ignores.
        foreach (var (index, card) in _hiddenRewards.ToList().Index())
            After(ShowUnveilDelay * index, card.Reveal);
        ShowButtons();
        // The buttons return after this delay or with the last card, whichever is first, and
        // setting them twice changes nothing. With the default delays, ten cards are turned after
        // 9 * 0.125 = 1.125 seconds, just before the 1.2.
        After(RevealClaimButtonDelay, EnableOpenNextOrCloseButtons);
    }

    private void OnGachaRewardRevealed(NpcGachaPackOpeningReward card)
    {
        _hiddenRewards.Remove(card);
        if (_hiddenRewards.Count > 0)
            return;

        // Starts the waiting time that OnRevealClaimButtonPressed checks before it takes the cards
        // away.
        _allRevealedAt = Time.Now;
        EnableOpenNextOrCloseButtons();
        MessageHub.Publish(new NpcGachaPackRewardsUnveiledEvent());
    }

    private void EnableOpenNextOrCloseButtons()
    {
        RewardScreenRevealClaimText.Text = Translate("ButtonTexts.claimReward2");
        RewardScreenOpenAnotherPremiumButton.PremiumPrice = Price.Value;
        RewardScreenOpenAnotherResource.ZoneType = _packToOpen;
        RewardScreenOpenAnotherPriceResource.ZoneType = Price.ZoneType;
        RewardScreenOpenAnotherPriceAmountText.Text = $"{Price.Value}";
        // FindAnotherButton may return null, which leaves only the claim button.
        ShowButtons(RewardScreenRevealClaimButton, FindAnotherButton());
    }

    /// <summary>
    /// The order matters. The premium pack is bought with hard currency and needs no pack in stock,
    /// so it comes before the check for available packs. Of the others, a pack with a price gets
    /// the button that shows it.
    /// </summary>
    private Button? FindAnotherButton() =>
        _packToOpen == Key.NpcGachaPackPremium ? RewardScreenOpenAnotherPremiumButton.PremiumButton
        : !CanOpenNextPack() ? null
        : Price.ZoneType != Key.None ? RewardScreenOpenAnotherPriceButton
        : RewardScreenOpenAnotherButton;

    /// <summary>
    /// Needs at least one available pack of this type and, if it has a price, enough of that
    /// resource without falling back on hard currency. A type missing from the list gives a default
    /// entry with the value 0, so the result is false.
    /// </summary>
    private bool CanOpenNextPack() => Player.NpcGachaInfo.FindAvailablePacks(Now).Find(pack => pack.ZoneType == _packToOpen).Value > 0
        && (Price.ZoneType == Key.None || Player.Items.CanDeduct(Price, useHardCurrency: false).HasEnough);

    /// <summary>
    /// Shows exactly the given buttons and hides the others. Without arguments it hides all four,
    /// and a null among the arguments matches none of them.
    /// </summary>
    private void ShowButtons(params Button?[] shown)
    {
        Button[] buttons =
        [
            RewardScreenRevealClaimButton, RewardScreenOpenAnotherButton, RewardScreenOpenAnotherPriceButton,
            RewardScreenOpenAnotherPremiumButton.PremiumButton,
        ];
        Array.ForEach(buttons, button => button.SceneObject.ActiveSelf = shown.Contains(button));
    }

    private void ClaimRewards()
    {
        ResetRewards();
        Table?.OnRewardsCollected();
    }

    private void OnOpenAnotherButtonPressed()
    {
        // Has to come before the table's call, because it clears the animation flag and the cards,
        // and would undo the start of the next opening.
        ResetRewards();
        Table?.OnOpenNextPack();
    }

    /// <summary>
    /// Deducts the price that the button shows. If the player aborts, the current rewards are
    /// claimed, so the screen returns to the table either way.
    /// </summary>
    private void OnOpenAnotherPremiumButtonPressed() => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, RewardScreenOpenAnotherPremiumButton.PremiumPrice)],
        PremiumButton = RewardScreenOpenAnotherPremiumButton,
        OnPlayerExecuteDeductionAction = _ => OnOpenAnotherButtonPressed(),
        OnPlayerAbortDeductionAction = ClaimRewards,
    });
}
