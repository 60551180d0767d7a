/*
 * Builds the branch of the startup chart for a login that creates an account, and holds the
 * actions that run in it. The account state comes first, then the default merge board, and then a
 * choice between playing and skipping the tutorial. The branch has two exits, which the caller
 * passes in: one for players who still have the tutorial ahead, and one for those who skip it.
 * Conditions and actions share the login configuration, which is kept in the network info service.
 */
namespace Pallmere.Game.Startup;

/// <summary>
/// The additional states for a login that creates an account. The first start offline doesn't need them, because the exported new game is
/// complete.
/// </summary>
public sealed partial class LoadZoneAndActivateZoneServicesState
{
    private const Key DefaultMergeBoard = Key.MergeTwoTestBoard;

    /// <summary>
    /// Read anew at each use, so a condition sees the configuration that is current when the chart
    /// evaluates it, not the one from when the chart was built.
    /// </summary>
    private LoginConfiguration Login => NetworkInfoService.LoginConfiguration;

    /// <returns>The first of the states.</returns>
    private IStateChartStateEditor SetupNewAccount(
        IStateChartEditor editor, IStateChartVertexEditor withTutorial, IStateChartVertexEditor withoutTutorial)
    {
        var createAccount = editor.State("CreateNewAccount");
        var mergeBoard = editor.State("StartDefaultMergeBoard");
        var isSkipping = editor.Choice("SkipTutorialChoice");
        var skipTutorial = editor.State("SkipTutorial");

        createAccount.DoTechTracking("Account creation ZoneAction");
        createAccount.Entry(CreateNewAccount);
        createAccount.Entry(() => TrackingService.SetDeepLinkCallback(OnFriendReferral));
        createAccount.Transition().Target(mergeBoard);

        mergeBoard.Entry(StartDefaultMergeBoard);
        mergeBoard.Transition().Target(isSkipping);

        isSkipping.Transition().Condition(() => Login.IsSkipTutorial()).Target(skipTutorial);
        isSkipping.Transition().ElseCondition().Target(withTutorial);

        skipTutorial.DoTechTracking("Skip Tutorial");
        // This way bypasses the tutorial choice, where notifications are otherwise enabled or the
        // completion event is subscribed, so they are enabled here.
        skipTutorial.Transition().Effect(SetNotificationsEnabled).Target(SetupEventParticipation(editor, withoutTutorial));
        return createAccount;
    }

    /// <summary>Adds states that only measure time, because each event's own service loads the event's stage and joins the event.</summary>
    private IStateChartVertexEditor SetupEventParticipation(IStateChartEditor editor, IStateChartVertexEditor next)
    {
        (string State, string Step)[] steps =
        [
            ("LoadRequiredChestEventContainer", "Chest Event initialization"),
            ("LoadRequiredMazeEventContainer", "Maze Event initialization"),
            ("LoadRequiredTileEventContainer", "Tile Event initialization"),
            ("ParticipateOnRunningEvents", "Participate in running events"),
        ];
        var choice = editor.Choice("SkipEventParticipationChoice");
        var way = choice.Transition().Condition(() => Login.IsAutoParticipateInRunningEvents());
        choice.Transition().ElseCondition().Target(next);
        // The variable holds the transition that still lacks a target. Each round points it at the
        // new state and opens the next one, which gives choice, chest, maze, tile, participation
        // and, after the loop, the given next vertex.
        foreach (var (name, step) in steps)
        {
            var state = editor.State(name);
            state.DoTechTracking(step);
            way.Target(state);
            way = state.Transition();
        }

        way.Target(next);
        return choice;
    }

    /// <summary>
    /// Both conditions must hold. A player at level 2 isn't treated as new, even if the login asks
    /// for a new account.
    /// </summary>
    private bool IsCreateNewAccount() => InfoService.Player.LevelXp.Level <= 1 && Login.IsCreateNewAccount();

    private void CreateNewAccount()
    {
        if (NetworkInfoService.IsOfflineMode())
        {
            ZoneSimulationService.InitOfflinePlayerState();
            CharacterLocationService.DeletePlayerPositionData();
        }
        else
        {
            // The configuration is a value, so the changed copy has to be assigned back to the
            // service. The request to create an account is cleared, so that later readers don't
            // find it again.
            NetworkInfoService.LoginConfiguration =
                Login with { AccountSelection = Login.AccountSelection with { CreateNewAccount = false } };
        }
    }

    private void StartDefaultMergeBoard()
    {
        // A missing list of boards gives null, which isn't true, and so counts as not started. The
        // action is then published only if the game design knows the board.
        var isStarted = Container!.Player.MergeTwoBoardStates?.Exists(board => board.ZoneType == DefaultMergeBoard) == true;
        if (!isStarted && InfoService.GameDesign.MergeTwoBoardConfigs.Contains(DefaultMergeBoard))
            MessageHub.Publish(new ZoneMergeTwoStartBoardAction { BoardZoneType = DefaultMergeBoard });
    }

    private void OnFriendReferral(DeepLink link)
    {
        // A link without a market skips this check. With a foreign market the popup opens and the
        // referral isn't passed on.
        if (!string.IsNullOrEmpty(link.Market) && link.Market != NetworkService.ConnectedMarketId)
        {
            SystemPopupService.OpenReferredFromWrongMarketPopup();
        }
        else if (link.FriendReferral is { } friend)
        {
            // The action that saves the referral is handed over as a callback, so it isn't
            // published before the network service calls it.
            NetworkService.SetFriendReferrer(
                friend, () => MessageHub.Publish(new ZoneFriendReferralSaveReferralInfoAction { ReferredByPlayerId = friend }), null);
        }
    }
}
