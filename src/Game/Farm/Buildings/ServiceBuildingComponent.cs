namespace Pallmere.Game.Farm;

/// <summary>The character inside a service building, who behaves differently while the building's screen is open.</summary>
public interface IServiceBuildingView
{
    bool IsIdle { set; }

    void StepSequence(int step);
}

public readonly record struct StartBuildingInteractionAction(EntityId BuildingEntity, UiViewType ViewType, IUiData? ViewData) : IMessage;

/// <summary>Opens and closes the screen of a building that offers a service.</summary>
public sealed class ServiceBuildingComponent : Component
{
    private IServiceBuildingView? _serviceBuilding;

    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public required WorldObjectComponent WorldObject { get; init; }

    public required UiViewType ServiceBuildingWindow { get; init; }

    public AbstractServiceBuildingViewDataProvider? WindowDataProvider { get; init; }

    /// <summary>The screen opens over the main HUD, without asking it.</summary>
    public bool IsMainHudWindow { get; init; }

    public void PrepareView(IServiceBuildingView view) => _serviceBuilding = view;

    public void OpenBuildingScreen()
    {
        var data = WindowDataProvider?.GetUiData();
        if (IsMainHudWindow)
            UiService.OpenUi(ServiceBuildingWindow, data);
        else
            MessageHub.Publish(new StartBuildingInteractionAction(WorldObject.EntityId, ServiceBuildingWindow, data));
        SetIdle(false);
    }

    public void CloseBuildingScreen()
    {
        UiService.CloseUi(ServiceBuildingWindow);
        SetIdle(true);
    }

    private void SetIdle(bool isIdle)
    {
        _serviceBuilding?.IsIdle = isIdle;
        _serviceBuilding?.StepSequence(1);
    }
}

public abstract class AbstractServiceBuildingViewDataProvider : Component
{
    public abstract IUiData GetUiData();
}

public sealed class StorageServiceBuildingViewDataProvider : AbstractServiceBuildingViewDataProvider
{
    public required WorldObjectComponent WorldObjectComponent { get; init; }

    public override IUiData GetUiData() => new StorageInitialData(WorldObjectComponent.ZoneType);
}
