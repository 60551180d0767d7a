namespace Pallmere.Game.Hud;

/// <summary>Windows that waited may come now.</summary>
public readonly record struct NewsSeenEvent : IMessage;

/// <summary>Knows what the HUD has to show next, keeps the queue of rewards, and hears the back key.</summary>
public interface IMainHudService : IBaseService
{
    /// <summary>The last collection that was completed and not yet seen.</summary>
    Key ReadyToCollectCollectionId { get; }

    void OpenMissingResourcesPopUp(IUiData viewData);
    void CloseMissingResourcesPopUp();
    void OpenConfirmationPopUp(IUiData uiData);
    void CloseConfirmationPopUp();
    void OpenMissingBuildingPopUp(IUiData viewData);
    void CloseMissingBuildingPopUp();

    /// <param name="isCurrentlyOpen">It was open already: the caller must not close it.</param>
    void OpenHorizontalHardCurrencyHud(out bool isCurrentlyOpen);
    void CloseHorizontalHardCurrencyHud();
    void ToggleNetworkStatusScreen();
    void ToggleGfxDebugScreen();

    /// <summary>Also while input is restricted.</summary>
    bool IsCinematicRunning();
    bool HasAffrontWarningMessageQueued();
    bool HasLevelUpQueued();

    /// <summary>Not while a prize waits to be put up: the next one comes after that.</summary>
    bool HasRewardData();

    /// <summary>The oldest. Ask <see cref="HasRewardData"/> first.</summary>
    RewardScreenViewData PopNextReward();

    /// <summary>Takes the player home, if need be, and lets him put up a prize that waits there.</summary>
    void PlacePrize(Key prize);
    bool HasCollectionCompletePending();
    void MarkCompleteCollectionAsSeen();

    /// <summary>
    /// For a moment no window comes by itself before ground that the fog has left, or what has just been finished. A cinematic shows it
    /// in its own way.
    /// </summary>
    bool IsShowingNews();

    /// <summary>No time for announcements: a landmark has just grown, a chat lingers, or there was one already.</summary>
    bool IsKeepingQuiet();
    void KeepQuiet();

    /// <summary>Nothing at all calls the player: the story's feast is on, or has only just ended.</summary>
    bool IsKeepingSilence();

    /// <summary>An announcement comes now, and the next one later.</summary>
    void Announce();

    /// <summary>The HUD looks again when the quiet is over. Chats can't put that off for ever.</summary>
    /// <param name="isAwaited">Whether an announcement is held back.</param>
    void AwaitQuiet(bool isAwaited);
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
    bool IsCurrentStageNotPlayable();
    bool IsCurrentStageDisabledByFeatureFlag();
    void PublishCleanupClosedStagesAction();

    bool HasHiddenCrmContentForLowEnergyDisplayPoint(ZoneEnergyChangedEvent evt);
    bool ShouldShowLowEnergyOfferScreen(ZoneEnergyChangedEvent evt);
    bool ShouldShowPiggyBankScreen(PiggyBank bank);
}

/// <summary>The back key went down, and nothing in front of the HUD's chart has taken it.</summary>
public readonly record struct AndroidBackButtonPressedEvent : IMessage;

public readonly record struct LoadMainHudStateEnteredEvent : IMessage;

public readonly record struct MainHudStateEnteredEvent : IMessage;
