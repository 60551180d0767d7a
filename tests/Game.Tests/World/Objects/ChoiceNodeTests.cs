/*
 * Checks the nodes of a state chart that choose a branch or wait for an event. A test sets the
 * answers of the rules, spawns a node whose children are probes, publishes messages on Hub, and
 * then looks at which probe started or whether the node succeeded. The answers have to be in place
 * before Spawn, because nodes make their first choice there. Several answers read a captured
 * variable, so a test changes the variable first and then publishes the event that makes the node
 * look again.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Tests;

public sealed class ChoiceNodeTests : ObjectStage
{
    /// <summary>
    /// Stands for any entity but the one under test, whose Id is 42. Events for it must leave the
    /// node alone.
    /// </summary>
    private static readonly EntityId Other = new(43);

    /// <summary>
    /// Gives the name of the probe that started last, from a trace line such as "ripe start", or an
    /// empty text if none has started. The probe may have ended since.
    /// </summary>
    private string Running => Trace.LastOrDefault(static line => line.EndsWith(" start", StringComparison.Ordinal))?.Split(' ')[0] ?? "";

    /// <summary>
    /// Only the first row ends the wait: the second was skipped, and the third belongs to another
    /// entity.
    /// </summary>
    [Theory]
    [InlineData(42, false, true)]
    [InlineData(42, true, false)]
    [InlineData(43, false, false)]
    public void The_wait_for_a_crop_or_an_animal_ends_only_when_this_one_is_done_by_itself(int entity, bool wasSkipped, bool ends)
    {
        RulesSay(("Stage.Collect.IsCollectable", _ => false),
            ("Stage.FarmPlot.GetInfo", _ => new ZoneFarmPlotInfo { State = FarmPlotState.Producing }));
        var hen = new CanCollectChoiceStateChart { CollectableStateChart = NewProbe("ripe"),
            NotCollectableStateChart = NewProbe("unripe") };
        var subject = Spawn(hen);
        Assert.Equal("unripe", Running);
        Hub.Publish(new AnimalProcessFinishedEvent(new(entity), wasSkipped));
        Assert.Equal(ends, hen.WasSuccessful());
        // The second node is spawned for the same entity, so the first object has to go before it.
        subject.SceneObject.DestroyNow();

        Spawn(new IsGrowingChoiceStateChart
        {
            GrowingStateChart = NewProbe("growing"), TimerRunOutStateChart = NewProbe("grown"), NotGrowingStateChart = NewProbe("bare"),
        });
        Hub.Publish(new FarmCropGrownEvent(new(entity), wasSkipped));
        Assert.Equal(ends ? "grown" : "growing", Running);
    }

    /// <summary>
    /// The service stub says yes to RIFTS only. NONE still leads to the enabled branch, so it
    /// cannot depend on that answer.
    /// </summary>
    [Theory]
    [InlineData(GameFeatureFlags.NONE, "on")]
    [InlineData(GameFeatureFlags.RIFTS, "on")]
    [InlineData(GameFeatureFlags.MAZE_EVENT, "off")]
    public void No_flag_counts_as_one_that_is_on(GameFeatureFlags flag, string branch)
    {
        Services.Add(Answers.Of<IFeatureFlagService>(("IsFeatureEnabled", asked => asked[0] is GameFeatureFlags.RIFTS)));
        Spawn(new FeatureFlagEnabledStateChart { FeatureFlag = flag, IsEnabledStateChart = NewProbe("on"),
            IsDisabledStateChart = NewProbe("off") });
        Assert.Equal(branch, Running);
    }

    /// <summary>
    /// The child fails in the first round and succeeds in the second. The node must be listening
    /// again after the failure, or the second seed would not start the probe.
    /// </summary>
    [Fact]
    public void A_plot_whose_sowing_comes_to_nothing_waits_for_the_next_seed()
    {
        var sown = NewProbe("sown");
        var node = new WaitForSeedActionStateChart { SeedActionReceived = sown };
        Spawn(node);
        Hub.Publish(new ZoneEntitySeededEvent(Other, Key.Wheat));
        Assert.False(sown.IsActive);
        foreach (var works in (bool[])[false, true])
        {
            Hub.Publish(new ZoneEntitySeededEvent(Id, Key.Wheat));
            sown.End(works);
            Assert.Equal(works, node.WasSuccessful());
        }
    }

    [Fact]
    public void An_empty_factory_waits_for_its_own_production()
    {
        var node = new FarmedCollectableAtEmptyResourceFactoryStateChoice();
        Spawn(node);
        // The foreign factory comes first, to show that its production does not end the wait.
        foreach (var factory in (EntityId[])[Other, Id])
        {
            Hub.Publish(new ZoneProductionStartedEvent(60, new ZoneProductionState { EntityId = factory }, Key.Barn));
            Assert.Equal(factory == Id, node.WasSuccessful());
        }
    }

    /// <summary>
    /// With no energy neither branch starts and one warning is sent. With 3 energy and 5 points
    /// missing the node invests, and with a single point missing it collects.
    /// </summary>
    [Theory]
    [InlineData(0, 5, "", 1)]
    [InlineData(3, 5, "invest", 0)]
    [InlineData(3, 1, "collect", 0)]
    public void Energy_is_invested_up_to_the_last_point_and_only_collecting_succeeds(int energy, int remaining, string branch, int warnings)
    {
        RulesSay(("Player.RiftInfo.IsEntityInProceduralStage", _ => false));
        Services.Add(Answers.Of<IEnergyViewService>(("GetEnergyDisplayed", _ => energy), ("GetRemainingEnergyInvestment", _ => remaining)));
        var collect = NewProbe("collect");
        var invest = NewProbe("invest");
        var empty = Heard<ZoneEnergyIsZeroEvent>();
        var node = new InvestEnergyOrCollectChoice { CollectStateChart = collect, InvestEnergyStateChart = invest };
        Spawn(node);
        // In the row without energy no child is active, so there is nothing to end. In the
        // investing row the child succeeds, yet the node must not.
        Array.Find([collect, invest], static child => child.IsActive)?.End(isSuccess: true);
        Pass(0.2);

        Assert.Equal((branch, branch == "collect", warnings), (Running, node.WasSuccessful(), empty.Count));
    }

    /// <summary>
    /// Outside a rift one point goes per run, however much there is. Inside, the whole 5 go at
    /// once, and with nothing to invest the node fails.
    /// </summary>
    [Theory]
    [InlineData(false, 5, 1)]
    [InlineData(true, 5, 5)]
    [InlineData(true, 0, 0)]
    public void One_point_of_energy_is_invested_and_in_a_rift_all(bool isInRift, int energy, int invested)
    {
        RulesSay(("Player.RiftInfo.IsEntityInProceduralStage", _ => isInRift));
        Services.Add(Answers.Of<IRiftEnergyViewService>(("GetEnergyDisplayed", _ => isInRift ? energy : 0)));
        // The 99 is a decoy: inside a rift the node has to read the rift energy, and a mix-up
        // would show in the sum.
        Services.Add(Answers.Of<IEnergyViewService>(("GetEnergyDisplayed", _ => isInRift ? 99 : energy)));
        var points = Heard<ZoneInvestEnergyAction>();
        var rift = Heard<ZoneInvestRiftEnergyAction>();
        var node = new InvestEnergyStateChart();
        Spawn(node);

        // An ordinary action counts as one point, while a rift action carries its own amount.
        // Adding both also catches an action of the wrong kind.
        Assert.Equal((invested, invested > 0), (points.Count + rift.Sum(static action => action.energyInvestment), node.WasSuccessful()));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_building_step_shows_its_price_and_is_asked_for_only_if_it_can_be_paid(bool canPay, int asked)
    {
        RulesSay(
            ("Stage.EntityQuery.Exists", _ => true), ("Stage.Construction.IsUnderConstruction", _ => true),
            ("Stage.Construction.CanCompleteBuildingStep", _ => canPay));
        var bubbles = WatchBubbles();
        var word = NewProbe("word");
        var steps = Heard<ZoneCompleteBuildingStepAction>();
        Spawn(new ConstructionStepInteractionStateChart { ShowCosts = word, Interaction = new CompleteBuildingStepActionStateChart() });
        // The price is shown while the ShowCosts child runs, even if it cannot be paid.
        Assert.Equal([GameWorldOverlayType.ConstructionStep], bubbles());

        // Ending the child leads on to the interaction. The bubble goes in both rows, but the
        // action is sent only in the one that can pay.
        word.End(isSuccess: true);
        Pass(0.2);
        Assert.Equal(asked, steps.Count(static step => step.Id == Id));
        Assert.Empty(bubbles());
    }

    [Fact]
    public void A_building_is_pointed_at_from_the_moment_that_its_upgrade_can_be_paid()
    {
        var hasEnough = false;
        // The test asks only whether an entity is highlighted, so the view types are left null.
        var marks = new UIHighlightService
        {
            MessageHub = Hub, TapHighlightViewType = null!, DragHighlightViewType = null!, MergeTwoDragHighlightViewType = null!,
            CutoutMaskViewType = null!,
        };
        marks.Start();
        Services.Add(marks);
        RulesSay(
            ("Stage.ConvertZoneTypeInfo.GetConvertType", _ => Key.Silo), ("Stage.ConvertZoneTypeInfo.GetConvertRequirements", _ => null),
            ("Player.Items.CanDeduct", _ => new ItemListDeductionInfo { HasEnough = hasEnough }));
        var ready = NewProbe("ready");
        Spawn(new UpgradeReadyChoiceStateChart { ReadyStateChart = ready, NotReadyStateChart = NewProbe("saving") });
        foreach (var isEnough in (bool[])[false, true])
        {
            // The stub reads this variable at each call, so it must be set before the event makes
            // the node check the price again.
            hasEnough = isEnough;
            Hub.Publish(new ZoneItemAddedOrRemovedEvent());
            Pass(0.2);
            Assert.Equal((isEnough, isEnough), (ready.IsActive, marks.IsHighlighted(Id)));
        }

        // The highlight belongs to the ready branch and goes away as soon as that branch ends.
        ready.End(isSuccess: true);
        Assert.False(marks.IsHighlighted(Id));
    }

    [Fact]
    public void The_bubble_of_the_collections_stays_until_the_last_complete_one_is_traded_in()
    {
        var bubbles = WatchBubbles();
        var complete = new List<ZoneCollectionConfig>();
        RulesSay(("Player.Collections.GetCompletedCollections", _ => complete));
        Spawn(new CollectionBuildingStateChart { AtLeastOneCollectionComplete = NewProbe("some"),
            NoCollectionComplete = NewProbe("none") });
        Assert.Empty(bubbles());

        // Two complete collections make the loop run twice: the bubble is still there with one
        // left and disappears when the count reaches 0.
        complete.AddRange([default, default]);
        Hub.Publish(new ZoneCollectionCompleteEvent());
        Frame.Step();
        while (complete.Count > 0)
        {
            Assert.Equal([GameWorldOverlayType.CollectionComplete], bubbles());
            complete.RemoveAt(0);
            Hub.Publish(new ZoneCollectionConsumedEvent());
        }

        Assert.Empty(bubbles());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_parked_character_stands_still_until_the_rules_or_a_scene_call_for_it(bool byScene)
    {
        RulesSay(
            ("Stage.EntityQuery.Exists", _ => true), ("Stage.Location.IsParked", _ => true),
            ("Stage.Location.GetWorldPositionFromEntity", _ => default(ZoneVector3)));
        var gate = NewProbe("gate");
        var visible = NewProbe("visible");
        // The gate holds the parked node back until the agent has been added below, so that the
        // node finds an agent to switch off when it starts.
        var subject = Spawn(new TwoStepStateChart { Step1 = gate, Step2 = new IsParkedStateChart { IsVisibleStateChart = visible } });
        var agent = subject.SceneObject.Add<NavMeshAgent>();
        gate.End(isSuccess: true);
        // A call for another entity changes nothing. The call for this one starts the visible
        // branch and switches the agent on again.
        foreach (var called in (EntityId[])[Other, Id])
        {
            if (byScene)
                Hub.Publish(new ParkedNpcUsedInTimelineEvent(called));
            else
                Hub.Publish(new ZoneParkedNpcVisibleEvent(called));
            Assert.Equal((called == Id, called == Id), (visible.IsActive, agent.Enabled));
        }
    }
}
