namespace Pallmere.Game.Hud;

/// <summary>Decides what the HUD shows next, keeps the queue of rewards, and handles the back key.</summary>
public interface IMainHudService : IBaseService
{
    /// <summary>The last collection that the player has completed and not looked at yet.</summary>
    Key ReadyToCollectCollectionId { get; }

    void OpenMissingResourcesPopUp(IUiData viewData);
    void CloseMissingResourcesPopUp();
    void OpenConfirmationPopUp(IUiData uiData);
    void CloseConfirmationPopUp();
    void OpenMissingBuildingPopUp(IUiData viewData);
    void CloseMissingBuildingPopUp();

    /// <param name="isCurrentlyOpen">Whether the view was open already. In that case the caller must not close it.</param>
    void OpenHorizontalHardCurrencyHud(out bool isCurrentlyOpen);
    void CloseHorizontalHardCurrencyHud();
    void ToggleNetworkStatusScreen();
    void ToggleGfxDebugScreen();

    /// <summary>Whether a film or a lesson is running. This is also true while input is restricted.</summary>
    bool IsCinematicRunning();
    bool HasAffrontWarningMessageQueued();
    bool HasLevelUpQueued();

    /// <summary>Whether somebody has something to say as soon as the running film or lesson is over.</summary>
    bool HasDialogAfterCinematic();

    /// <summary>Whether a reward can be shown. While a prize is waiting to be placed, the next reward has to wait too.</summary>
    bool HasRewardData();

    /// <summary>Returns the oldest reward and removes it from the queue. Check <see cref="HasRewardData"/> first.</summary>
    RewardScreenViewData PopNextReward();

    /// <summary>Lets the player place a prize, after travelling home if necessary.</summary>
    void PlacePrize(Key prize);
    bool HasCollectionCompletePending();
    void MarkCompleteCollectionAsSeen();

    bool ShouldShowDialog();
    bool ShouldShowProducerNpcReward();
    bool HasScheduledProgressionBuildingUpgradeStep();
    bool ShouldShowRetentionTestSurvey();
    void SetRetentionTestSurveySeen();

    bool IsMainHudStateActive();
    void SetMainHudStateActive(bool isActive);
    bool IsChestEventScreenActive();
    void SetChestEventScreenActiveState(bool isActive);
    void SetTileEventScreenActiveState(bool isActive);
    bool IsMergeTwoScreenActive();
    void SetMergeTwoScreenActive(bool isActive);
    bool ShouldShowMergeEnergyHud();
    bool ShouldShowExplorationEnergyHud();
    bool ShouldShowMergeTwoBoardAfterLogin();
    void SetShowMergeTwoBoardAfterLoginInHomeStage();
    void StopShowMergeTwoBoardAfterLogin();

    bool HasClosedStages();
    bool IsCurrentStageClosed();

    /// <summary>
    /// Whether the player still stands in a maze that they have finished, although the next one is open. This happens when the answer of the
    /// server was lost, or the game was closed on the way.
    /// </summary>
    bool IsNextMazeWaiting();
    bool IsCurrentStageNotPlayable();
    bool IsCurrentStageDisabledByFeatureFlag();
    void PublishCleanupClosedStagesAction();

    bool HasHiddenCrmContentForLowEnergyDisplayPoint(ZoneEnergyChangedEvent evt);
    bool ShouldShowLowEnergyOfferScreen(ZoneEnergyChangedEvent evt);
    bool ShouldShowPiggyBankScreen(PiggyBank bank);
}

/// <summary>Published when the back key was pressed and nothing in front of the HUD has handled it.</summary>
public readonly record struct AndroidBackButtonPressedEvent : IMessage;

public readonly record struct LoadMainHudStateEnteredEvent : IMessage;

public readonly record struct MainHudStateEnteredEvent : IMessage;
