/*
 * Checks the life cycle that BaseService gives to its services, using Mill as a minimal one. Start
 * creates a fresh state, runs StartService and then raises OnStarted; Stop ends the active phase.
 * Mill.Sacks reads and writes that state, and Fails makes StartService throw.
 */
namespace Pallmere.Shared.Tests.Services;

public sealed class BaseServiceTests
{
    private readonly Mill _mill = new();

    [Fact]
    public void Every_start_begins_with_a_fresh_state()
    {
        _mill.Start();
        _mill.Sacks = 3;
        Assert.Equal("Service Mill is already active", Assert.Throws<ServiceAlreadyInStateException>(_mill.Start).Message);
        // The refused second start must leave the running state untouched.
        Assert.Equal(3, _mill.Sacks);

        _mill.Stop();
        _mill.Start();
        Assert.Equal(0, _mill.Sacks);
    }

    [Fact]
    public void A_service_that_is_not_active_names_itself()
    {
        Assert.Equal("Service Mill is not yet active", Assert.Throws<ServiceAlreadyInStateException>(_mill.Stop).Message);

        var error = Assert.Throws<ServiceNotActiveStateException>(() => _mill.Sacks);
        Assert.Equal("Service Mill is not yet active", error.Message);
        // The trace has to name the concrete Mill, although it inherits the State getter.
        Assert.Contains($"{typeof(Mill)}.get_State", error.StackTrace);
    }

    [Fact]
    public void A_start_that_fails_leaves_the_service_active_and_tells_nobody()
    {
        var started = 0;
        // Adds 1 only if the service is active with fresh state when the event comes, otherwise
        // 100; a final 1 thus means one correct call.
        _mill.OnStarted += () => started += _mill.IsActive && _mill.Sacks == 0 ? 1 : 100;
        _mill.Fails = true;
        Assert.Throws<InvalidOperationException>(_mill.Start);
        Assert.True(_mill.IsActive);
        Assert.Equal(0, started);

        // The failed start left the service active, so it must be stopped before it can start
        // again.
        _mill.Stop();
        _mill.Fails = false;
        _mill.Start();
        Assert.Equal(1, started);
    }

    private sealed class MillState : IServiceData
    {
        public int Sacks;
    }

    private sealed class Mill : BaseService<MillState>
    {
        public bool Fails { get; set; }

        public int Sacks
        {
            get => State.Sacks;
            set => State.Sacks = value;
        }

        protected override void StartService()
        {
            if (Fails)
                throw new InvalidOperationException("no wind");
        }
    }
}
