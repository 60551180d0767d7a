/*
 * Fills the level-up screen from the data it is opened with and reveals the reward cards one after
 * another. SetInitialData stores the data, which the button's handler needs later for the flying
 * goods and the closing callback.
 */
namespace Pallmere.Game.People;

/// <param name="OnClose">Called when the button has closed the screen.</param>
public sealed record FriendshipLevelUpData(
    ZoneFriendshipLevelUpState LevelUpState, IReadOnlyList<ZoneIntData> Rewards, Action? OnClose = null) : IUiData;

/// <summary>Celebrates a character's new level. The player has already received the rewards.</summary>
public sealed class FriendshipLevelUpScreen : CharacterScreen
{
    [Install] public IRewardViewFactoryService RewardViewFactoryService = null!;

    [UiRef] public Label TopHeadingText = null!;
    [UiRef] public LocalizedMeshText FriendshipStatus = null!;
    [UiRef] public Label FriendshipLevel = null!;
    [UiRef] public PlayerVisualizationView PlayerPortrait = null!;
    [UiRef] public NpcFigureView NpcPortrait = null!;
    [UiRef] public SceneObject RewardParent = null!;
    [UiRef] public Button ClaimRewardsButton = null!;

    public int PlayerAnimationActivity;
    public float RewardItemFlipStepDuration = 0.3f;

    private FriendshipLevelUpData _viewData = null!;

    public override void SetInitialData(IUiData? data)
    {
        _viewData = (FriendshipLevelUpData)data!;
        var npc = _viewData.LevelUpState.NpcType;
        var level = _viewData.LevelUpState.Level;
        var clerk = Player.Customization;

        // A name that is null or empty is replaced by a translated default, which depends on the
        // character's sex.
        var name = clerk.CharacterName is { Length: > 0 } own
            ? own
            : Translate(clerk.IsFemale ? "DefaultPlayerName.f" : "DefaultPlayerName.m");
        TopHeadingText.Text = name + " & " + UiLoca.NameOf(npc);
        FriendshipStatus.Key = Player.TitleKey(level);
        FriendshipLevel.Text = $"{level}";

        PlayerPortrait.OpenView(clerk.Customization);
        PlayerPortrait.TriggerActivity(PlayerAnimationActivity);
        NpcPortrait.Show(npc);

        // Cards from an earlier display must go first, because the new ones are added to the same
        // parent.
        RemoveChildren(RewardParent.Transform);
        // The list creates all cards before the routine starts, so the routine only has to reveal
        // them.
        StartRoutine(AnimateRewards([.. _viewData.Rewards.Select(Card)]));

        RewardScreenItemView Card(ZoneIntData reward) =>
            RewardViewFactoryService.ProduceItemView(reward, new("Cell", RewardParent, new Rectangle()), npc, rewardAlreadyApplied: false);
    }

    protected override void OnLoaded() => ClaimRewardsButton.Clicked.Add(OnClaimRewards);

    /// <summary>
    /// The first card is shown at once and each later one after a pause. With 4 cards and 0.3
    /// seconds the last one starts after about 0.9 seconds.
    /// </summary>
    private IEnumerator AnimateRewards(List<RewardScreenItemView> cards)
    {
        foreach (var card in cards)
        {
            card.Show(true);
            yield return new WaitForSeconds(RewardItemFlipStepDuration);
        }
    }

    private void OnClaimRewards()
    {
        // Boosts are left out. They have no picture that could fly to the HUD, and no place there.
        var goods = _viewData.Rewards.Where(static reward => !CharacterQuestions.IsBoost(reward.ZoneType));
        // The goods start from the button's rectangle, so they are spawned while the screen is
        // still open. The callback comes last and can rely on CloseView having been called.
        FlyingResourceUtilities.Spawn(goods, (Rectangle)ClaimRewardsButton.Transform, MessageHub);
        CloseView();
        _viewData.OnClose?.Invoke();
    }
}
