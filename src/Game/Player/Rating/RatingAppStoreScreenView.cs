/*
 * Leads the player through a choice and one follow-up panel, then closes. Show switches between
 * the panels and plays the figure's matching activity. The buttons that leave the screen all end
 * in AskAgainIn, which stores the next time with RatingAppService before it closes the view, so no
 * such exit leaves the old time in place.
 */
namespace Pallmere.Game.Player;

/// <summary>
/// Asks whether the player likes the game, and leads to the store or to the support. Each answer determines when to ask again.
/// </summary>
public sealed class RatingAppStoreScreenView : GameUiView
{
    /// <summary>
    /// Also used for the close button, so closing without an answer counts as "later" and not as a
    /// refusal.
    /// </summary>
    private static readonly TimeSpan RateLaterTime = TimeSpan.FromHours(72);
    private static readonly TimeSpan DismissTime = TimeSpan.FromDays(60);
    private static readonly TimeSpan RateTime = TimeSpan.FromDays(28);
    private static readonly TimeSpan SupportRequestTime = TimeSpan.FromDays(28);

    [Install] public IRatingAppService RatingAppService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IUrlConfig UrlConfig = null!;
    [Install] public MobileStorePageHandler StorePage = null!;
    [Install] public IStoreReview StoreReview = null!;

    [UiRef] public Button LikesAppButton = null!;
    [UiRef] public Button DislikesAppButton = null!;
    [UiRef] public Button RateButton = null!;
    [UiRef] public Button RateLaterButton = null!;
    [UiRef] public Button SupportButton = null!;
    [UiRef] public Button ForumButton = null!;
    [UiRef] public Button DismissButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public PlayerVisualizationView PlayerVisualization = null!;

    /// <summary>The panels of the steps, in the order of the steps.</summary>
    [UiRef] public SceneObject[] Panels = null!;

    public int NpcAnimatorIdleActivity;
    public int NpcAnimatorLikeActivity;
    public int NpcAnimatorDislikeActivity;

    private string? _supportUrl;

    /// <summary>
    /// The numeric values are indexes into Panels, so the order here and the order of the panels
    /// must change together.
    /// </summary>
    private enum RatingState
    {
        Choice,
        Likes,
        Dislikes,
    }

    protected override void OnLoaded()
    {
        LikesAppButton.Clicked.Add(() => Show(RatingState.Likes, NpcAnimatorLikeActivity));
        DislikesAppButton.Clicked.Add(() => Show(RatingState.Dislikes, NpcAnimatorDislikeActivity));
        RateButton.Clicked.Add(RequestNativeReview);
        RateLaterButton.Clicked.Add(() => AskAgainIn(RateLaterTime));
        CloseButton.Clicked.Add(() => AskAgainIn(RateLaterTime));
        SupportButton.Clicked.Add(() => LeadTo(_supportUrl));
        ForumButton.Clicked.Add(() => LeadTo(UrlConfig.ForumPage));
        DismissButton.Clicked.Add(() => AskAgainIn(DismissTime));
    }

    protected override void OnOpeningView()
    {
        PlayerVisualization.OpenView(InfoService.Player.Customization.Customization);
        Show(RatingState.Choice, NpcAnimatorIdleActivity);
        // Without a store page there is nothing to fall back on when the review dialog fails, so
        // rating isn't offered.
        RateButton.SceneObject.ActiveSelf = StorePage.HasStorePage;
        ForumButton.SceneObject.ActiveSelf = UrlConfig.ForumPage != "";
        // Hidden until an address has arrived, so a press can't come before _supportUrl is set.
        SupportButton.SceneObject.ActiveSelf = false;
        NetworkService.GetSupportUrls((_, supportUrl) =>
        {
            // The answer can arrive after the view has gone, and its button must not be touched
            // then. A null or empty address keeps the button hidden.
            if (this.IsAlive())
                SupportButton.SceneObject.ActiveSelf = !string.IsNullOrEmpty(_supportUrl = supportUrl);
        });
    }

    private void Show(RatingState step, int activity)
    {
        // Likes has the value 1, so Panels[1] becomes active and the other panels are hidden.
        foreach (var (index, panel) in Panels.Index())
            panel.ActiveSelf = index == (int)step;
        PlayerVisualization.TriggerActivity(activity);
    }

    /// <summary>
    /// The next time is set and the view closes without waiting for the dialog's result. The
    /// callback may therefore run after closing, and it uses only the logger and StorePage, not the
    /// view's elements. On an error, such as the "StoreNotFound" of a desktop, the store page opens
    /// instead.
    /// </summary>
    private void RequestNativeReview()
    {
        StoreReview.RequestReview(error =>
        {
            if (error == null)
                return;
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Main, $"Got error requesting review: {error}");
            StorePage.OpenStorePage();
        });
        AskAgainIn(RateTime);
    }

    private void LeadTo(string? address)
    {
        Browser.Open(address);
        AskAgainIn(SupportRequestTime);
    }

    private void AskAgainIn(TimeSpan time)
    {
        RatingAppService.ScheduleNextRatingTimeIn(time);
        CloseView();
    }
}
