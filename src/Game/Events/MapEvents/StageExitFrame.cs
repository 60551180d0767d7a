/*
 * Guides the player out of a stage, with one of three pages visible at a time. Show has to be
 * called before a button is clicked, as it stores the two callbacks and fills the pages. The exit
 * button then opens a page that depends on the stars and rewards, or leaves at once. Every exit
 * goes through ExitStage, which asks once more whether leaving is possible.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The common part of both events' exit screens: the stars, the price of the exit, and a question before the player leaves.
/// </summary>
public sealed class StageExitFrame : MapEventPart
{
    private const int AllStars = 3;

    [UiRef] public SceneObject Overview = null!;
    [UiRef] public StarRatingView Stars = null!;
    [UiRef] public ZoneTypeImage RequiredItemImage = null!;
    [UiRef] public Label RequiredItemAmount = null!;
    [UiRef] public SceneObject RequiredItemCheckmark = null!;
    [UiRef] public RewardImageWithTooltip RewardFor3Stars = null!;
    [UiRef] public Button ConfirmStageExitButton = null!;
    [UiRef] public SceneObject StageExitConfirmationPopup = null!;
    [UiRef] public Button ConfirmationPopupStageExitConfirmButton = null!;
    [UiRef] public Button ConfirmationPopupStageExitCancelButton = null!;
    [UiRef] public SceneObject RewardPopupFor3Stars = null!;
    [UiRef] public RewardImageWithTooltip RewardFor3StarsInPopup = null!;
    [UiRef] public Button Claim3StarRewardsButton = null!;

    /// <summary>
    /// Kept as a function and not as a result, because the answer can change between Show and the
    /// click that leaves.
    /// </summary>
    private Func<bool> _isPossible = null!;
    private Action _exit = null!;

    /// <param name="price">The price of the exit.</param>
    /// <param name="owned">How much of the price the player has.</param>
    /// <param name="isPossible">Whether the player can leave. This is checked again at the moment of leaving.</param>
    /// <param name="exit">Closes the screen and leaves.</param>
    public void Show(ZoneIntData price, int owned, Func<bool> isPossible, Action exit)
    {
        _isPossible = isPossible;
        _exit = exit;
        RequiredItemImage.ZoneType = price.ZoneType;
        RequiredItemAmount.Text =
            $"{StringViewFormatter.IntToStringSeparator(owned)} / {StringViewFormatter.IntToStringSeparator(price.Value)}";
        RequiredItemCheckmark.ActiveSelf = owned >= price.Value;
        // The button follows isPossible, while the checkmark only compares amounts, so the two can
        // differ if leaving depends on more than the price.
        ConfirmStageExitButton.Interactable = isPossible();
        // Goes back to the first page, even if a popup was visible when the frame was last used.
        ShowPage(Overview);
        Stars.Show(Source.StarRating);
        ShowReward(RewardFor3Stars);
        ShowReward(RewardFor3StarsInPopup);
    }

    protected override void OnLoaded()
    {
        ConfirmStageExitButton.Clicked.Add(ShowConfirmationPopupForStageExit);
        ConfirmationPopupStageExitCancelButton.Clicked.Add(() => ShowPage(Overview));
        ConfirmationPopupStageExitConfirmButton.Clicked.Add(ExitStage);
        // This button sends no claim of its own. It leaves the stage in the same way as the button
        // that confirms the exit.
        Claim3StarRewardsButton.Clicked.Add(ExitStage);
    }

    /// <summary>
    /// With 2 stars the player has to confirm, as a star is still missing. With 3 the rewards are
    /// shown instead, and if there are none, the player leaves without another page.
    /// </summary>
    private void ShowConfirmationPopupForStageExit()
    {
        if (Source.StarRating < AllStars)
            ShowPage(StageExitConfirmationPopup);
        else if (Source.ThreeStarRewards.Count > 0)
            ShowPage(RewardPopupFor3Stars);
        else
            ExitStage();
    }

    /// <summary>
    /// Only the first reward is shown. Without rewards the view is hidden and keeps its old
    /// content.
    /// </summary>
    private void ShowReward(RewardImageWithTooltip view)
    {
        view.SceneObject.ActiveSelf = Source.ThreeStarRewards.Count > 0;
        if (Source.ThreeStarRewards is not [var reward, ..])
            return;
        view.Set(reward);
        // A single item needs no number, so the text is cleared for an amount of 1 and kept from 2
        // on.
        if (reward.Value < 2)
            view.SetCustomText("");
    }

    private void ShowPage(SceneObject shown)
    {
        foreach (var page in new[] { Overview, StageExitConfirmationPopup, RewardPopupFor3Stars })
            page.ActiveSelf = page == shown;
    }

    private void ExitStage()
    {
        // If leaving has become impossible in the meantime, the click does nothing and the page
        // stays open.
        if (_isPossible())
            _exit();
    }
}
