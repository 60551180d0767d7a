using System.Reflection;

namespace Pallmere.Game.Tests;

public sealed class InteractionQueueNodeTests : ObjectStage
{
    private readonly AbstractControlLayer _agent = new TutorialNpcControlLayer();
    private readonly OneWorker _queue;
    private readonly Probe _work;
    private readonly InteractionQueueStateChart _node;

    public InteractionQueueNodeTests()
    {
        Services.Add(_queue = (OneWorker)DispatchProxy.Create(typeof(IInteractionQueueService), typeof(OneWorker)));
        _work = NewProbe("work");
        // The node runs one of two children, and both are the same probe, so the tests need not
        // care which.
        Spawn(_node = new InteractionQueueStateChart { InteractionStateChart = _work, CharacterInteractionStateChart = _work });
    }

    /// <summary>
    /// Sixteen seconds are past the time limit, so the late success of the work no longer counts.
    /// The character is freed in both rows.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(16, false)]
    public void The_character_is_free_again_when_the_work_is_done_or_takes_too_long(int seconds, bool succeeds)
    {
        _queue.Begin(_agent);
        Pass(seconds);
        _work.End(isSuccess: true);

        Assert.Same(_agent, _work.Agent);
        Assert.Equal(succeeds, _node.WasSuccessful());
        Assert.False(_queue.IsBusy);
    }

    /// <summary>
    /// Begin is not called here. The node has to withdraw while it waits, and the empty trace shows
    /// that the work never started.
    /// </summary>
    [Theory]
    [InlineData("energy")]
    [InlineData("removal")]
    [InlineData("destruction")]
    public void What_can_no_longer_be_done_leaves_the_queue(string reason)
    {
        RulesSay(("Player.Energy.GetRemainingEnergyInvestment", _ => 3), ("Player.RiftInfo.IsEntityInProceduralStage", _ => false));
        if (reason == "energy")
            Hub.Publish(new ZoneEnergyChangedEvent(3, 0, default, Key.Energy));
        else if (reason == "removal")
            Hub.Publish(new WorldObjectRemovedEvent(Id, default, Instant: false));
        else
            _node.SceneObject.DestroyNow();

        Assert.False(_node.IsActive);
        Assert.Null(_queue.Waiting);
        Assert.Empty(Trace);
    }

    /// <summary>
    /// In the first row nothing is left to pay. In the others the energy that ran out is of a kind
    /// this work does not use outside a rift.
    /// </summary>
    [Theory]
    [InlineData(0, Key.Energy)]
    [InlineData(3, Key.MergeTwoEnergy)]
    [InlineData(3, Key.RiftEnergy)]
    public void Work_goes_on_without_energy_that_it_does_not_need(int price, Key spent)
    {
        RulesSay(
            ("Player.Energy.GetRemainingEnergyInvestment", _ => price), ("Player.Energy.GetCurrentEnergy", _ => 0),
            ("Player.RiftInfo.IsEntityInProceduralStage", _ => false));
        // The same shortage is reported twice, once to the waiting node and once to the working
        // one.
        Hub.Publish(new ZoneEnergyChangedEvent(3, 0, default, spent));
        _queue.Begin(_agent);
        Pass(1);
        Hub.Publish(new ZoneEnergyIsZeroEvent(spent));
        Assert.True(_work.IsActive);
    }

    [Fact]
    public void Work_may_be_cancelled_by_what_its_own_end_sets_off()
    {
        _queue.Begin(_agent);
        Pass(1);
        // Freeing the character now calls the node's own cancel callback while the node is still
        // finishing. The success must survive that.
        _queue.Freed = _queue.Cancel;
        _work.End(isSuccess: true);
        Pass(1);

        Assert.True(_node.WasSuccessful());
    }

    /// <summary>
    /// DispatchProxy derives a class from this one at run time, so it must stay unsealed and keep a
    /// constructor without parameters.
    /// </summary>
    public class OneWorker : DispatchProxy
    {
        public Action<AbstractControlLayer>? Waiting { get; private set; }

        public bool IsBusy { get; private set; }

        public Action? Cancel { get; private set; }

        public Action? Freed { get; set; }

        /// <summary>
        /// Needs a scheduled interaction. Without one, Waiting is null and the call throws.
        /// </summary>
        public void Begin(AbstractControlLayer agent)
        {
            IsBusy = true;
            Waiting!(agent);
        }

        /// <summary>
        /// Receives each call on the queue interface. A removal counts only if it names the
        /// callback that is waiting, which delegates compare by target and method. Methods that
        /// return bool answer true, and the rest return null.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? args)
        {
            if (method!.Name == nameof(IInteractionQueueService.ScheduleInteraction))
            {
                Waiting = (Action<AbstractControlLayer>)args![0]!;
                Cancel = (Action)args[1]!;
            }
            else if (method.Name == nameof(IInteractionQueueService.RemoveInteraction) && args![0]!.Equals(Waiting))
            {
                Waiting = null;
            }
            else if (method.Name == nameof(IInteractionQueueService.NotifyInteractionComplete))
            {
                Free();
            }

            return method.ReturnType == typeof(bool) ? true : null;
        }

        private void Free()
        {
            // Cleared before Freed runs, so whatever that sets off already finds the queue idle.
            IsBusy = false;
            Freed?.Invoke();
        }
    }
}
