namespace Pallmere.Game.Farm;

/// <summary>The ferry with its ferryman, its crane and its crates.</summary>
public sealed class FerryView() : BoatChartView("FerryView")
{
    public const int AmountCrates = 3;
    public const int MaxRequestsPerCrate = 3;

    public required FerryAnimatorView Animator { get; init; }

    public required BoatCharacterAnimatorView BoatCaptainAnimator { get; init; }

    /// <summary>The part that can be clicked, which acts like the signboard.</summary>
    public required ClickableObject Hull { get; init; }

    /// <summary>Starts and stops the crane, which works while the ferry is being loaded.</summary>
    public required Action<bool> SetCraneWorking { get; init; }

    public required IReadOnlyList<FerryCrate> Crates { get; init; }

    public void SendBoatIn(bool instantly)
    {
        Animator.Arrive(instantly);
        var isEmpty = !Is(BoatState.BoardingStarted) && !Is(BoatState.SentAway);
        foreach (var (index, crate) in Crates.Index())
            crate.ShowLid(!isEmpty && Boat.IsCrateFilled(index));
    }

    public void SendBoatAway(bool instant) => Animator.Depart(instant);

    public void Set3dUIActive(bool isActive)
    {
        foreach (var crate in Crates)
            crate.Anchor.ActiveSelf = isActive;
    }

    public IEnumerable<Transform> GetCrateUIAnchors() => Crates.Select(static crate => crate.Anchor.Transform);

    protected override void OnStarted()
    {
        MessageHub.Subscribe<ZoneBoatDataChangedEvent>(_ => UpdateUI(), this);
        Hull.RegisterOnClick(() => MessageHub.Publish(new EntityClickedEvent(Hull.EntityId)));
        base.OnStarted();
    }

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var isInitialized = editor.Choice("IsFeatureInitializedChoice");
        var isAway = editor.Choice("IsTravelTimerOver");
        var isBoarding = editor.Choice("HasBoardingStarted");
        var isTutorial = editor.Choice("BoatTutorialChoice");
        var boardingComplete = editor.Choice("BoardingCompleteChoice");
        var inactive = editor.State("WaitingForInitialization");
        var moored = editor.State("WaitingForInitialization");
        var arrived = editor.State("HasArrivedState");
        var tutorial = editor.State("HasArrivedDuringTutorialState");
        var departing = editor.State("DepartingState");
        var departed = editor.State("DepartedState");
        var arriving = editor.State("WaitingForArrivalState");

        editor.Initial().Transition().Target(isInitialized);
        isInitialized.Transition().Condition(() => Is(BoatState.Inactive)).Target(inactive);
        isInitialized.Transition().ElseCondition().Target(isAway);
        isAway.Transition().Condition(() => Is(BoatState.SentAway)).Effect(() => SendBoatAway(instant: true)).Target(departed);
        isAway.Transition().ElseCondition().Effect(() => SendBoatIn(instantly: true)).Target(isBoarding);
        isBoarding.Transition().Condition(() => Is(BoatState.BoardingStarted)).Target(isTutorial);
        isBoarding.Transition().ElseCondition().Target(moored);

        inactive.Entry(() => SendBoatIn(instantly: true));
        inactive.EventDelayed<ZoneBoatStartBoardingAction>().Target(isTutorial);
        moored.EventDelayed<ZoneBoatStartBoardingAction>().Target(isTutorial);
        isTutorial.Transition().Condition(() => Is(BoatState.Tutorial)).Effect(SendCaptainBackOffShore).Target(tutorial);
        isTutorial.Transition().ElseCondition().Effect(SendCaptainBackOffShore).Target(arrived);
        tutorial.Entry(UpdateUI);
        tutorial.Event<ZoneBoatRequestCompleteEvent>().Target(arrived);

        arrived.Entry(UpdateUI);
        RunBoardingTimer(arrived);
        arrived.Event(BoardingTimerComplete).Target(boardingComplete);
        arrived.Event<ZoneBoatSendAwayAction>().Target(departing);
        boardingComplete.Transition().Condition(() => Is(BoatState.SentAway)).Target(departing);
        boardingComplete.Transition().ElseCondition().Target(moored);

        departing.Entry(SendCaptainBackToTheBoat);
        departing.Event<BoatReadyForDepartureEvent>().Effect(() => SendBoatAway(instant: false)).Target(departed);
        departing.Event<ZoneBoatSkipTravelTimeEvent>().Target(moored);
        RunTravelTimer(departed);
        departed.Event(TravelTimerComplete).Target(arriving);
        departed.EventDelayed<ZoneBoatSkipTravelTimeEvent>().Target(arriving);
        arriving.Entry(() => SendBoatIn(instantly: false));
        arriving.Event<BoatArrivedEvent>().Target(moored);
        arriving.EventDelayed<ZoneBoatStartBoardingAction>().Target(isTutorial);
    }

    private void SendCaptainBackToTheBoat()
    {
        BoatCaptainAnimator.GoAboard();
        SetCraneWorking(false);
    }

    private void SendCaptainBackOffShore()
    {
        BoatCaptainAnimator.GoAshore();
        SetCraneWorking(true);
    }

    private void UpdateUI()
    {
        var requests = Boat.GetBoatData().OrderConfig.Requests.Length;
        foreach (var (index, crate) in Crates.Index())
            crate.Show(requests, filled: Enumerable.Range(0, requests).Count(request => Boat.IsItemInCrateFilled(index, request)));
    }
}
