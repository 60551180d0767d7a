namespace Pallmere.Game.Events;

/// <summary>
/// Adds stage containers to the running simulation. The design provider can only hold one at a time, so they are loaded one after the
/// other.
/// </summary>
public interface IEventContainerLoader : IBaseService
{
    /// <summary>Loads a container. If the activity's state is left meanwhile, the container is dropped.</summary>
    void Load(EntityId containerId, IStateChartDoActivity activity);
}

/// <inheritdoc cref="IEventContainerLoader"/>
public sealed class EventContainerLoader : BaseService, IEventContainerLoader
{
    [Install] public IGameDesignProviderService GameDesignProviderService = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;

    private readonly Queue<Job> _jobs = new();

    public void Load(EntityId containerId, IStateChartDoActivity activity)
    {
        _jobs.Enqueue(new Job(this, containerId, activity));
        if (_jobs.Count == 1)
            StartNext();
    }

    protected override void StopService() => _jobs.Clear();

    private void StartNext()
    {
        if (!_jobs.TryPeek(out var job))
            return;

        if (job.ContainerId == EntityIdConstants.RiftStage)
            GameDesignProviderService.LoadNewProceduralStageData(job.ContainerId, job);
        else
            GameDesignProviderService.LoadNewStageData(job.ContainerId, job);
    }

    private void OnLoaded(Job job)
    {
        if (!_jobs.TryPeek(out var first) || first != job)
            return;
        var stillWanted = job.Asker.Split();
        GameDesignProviderService.UnloadGdBundle();
        if (stillWanted != null)
            ZoneSimulationService.AddNewStages(GameDesignProviderService.NewStageConfigs, GameDesignProviderService.NewStageData);
        GameDesignProviderService.ClearNewStageData();
        _jobs.Dequeue();
        StartNext();
        stillWanted?.Complete();
        job.Asker.Complete();
    }

    private sealed class Job(EventContainerLoader loader, EntityId containerId, IStateChartDoActivity asker) : IStateChartDoActivity
    {
        private int _pieces = 1;

        public EntityId ContainerId => containerId;

        public IStateChartDoActivity Asker => asker;

        public bool Complete()
        {
            if (--_pieces == 0)
                loader.OnLoaded(this);
            return _pieces >= 0;
        }

        public IStateChartDoActivity Split()
        {
            _pieces++;
            return this;
        }
    }
}
