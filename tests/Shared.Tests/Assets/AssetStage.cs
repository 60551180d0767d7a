using Com.Tarvosk.Core.Frontend.CrashReporting;
using Game.Services.Asset;
using Pallmere.Shared.Assets;
using CoroutineService = Modules.Services.CoroutineProvider.CoroutineService;

namespace Pallmere.Shared.Tests.Assets;

/// <summary>The base class of tests with an asset service that has its own catalogue, and with frames but no window.</summary>
public abstract class AssetStage : IDisposable
{
    protected const Key Barn = (Key)1001;
    protected const Key Ruin = (Key)1002;
    protected const Key Unknown = (Key)1003;

    protected AssetStage()
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap(
            new Dictionary<Key, List<ZoneTypeNames.Group>> { [Barn] = [ZoneTypeNames.Group.GenerateTexture] }, []);
        List.Add(AssetCategory.WorldObjectPrefab, Barn, () => new Template(BuildBarn));
        List.Add<Template, Key>(AssetCategory.WorldObjectPrefab, Ruin, () => throw new IOException("ruined"));

        var routines = new CoroutineService();
        routines.Start();
        routines.SetCoroutineProvider(new SceneObject("Routines").Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>());
        Service = new AssetService { CoroutineService = routines };
        Service.Start();
        Database = List.CreateDatabase();
        Service.SetAssetProviderAndContainer(Provider, Database, Pictures);
    }

    protected AssetList List { get; } = new();

    protected GameAssetDatabase Database { get; }

    protected CatalogueAssetProvider Provider { get; } = new(NoopCrashReporter.Instance);

    protected AssetService Service { get; }

    internal Photographer Pictures { get; } = new();

    protected List<string> Story { get; } = [];

    public virtual void Dispose() => GameHost.Clear();

    protected static void PassFrames(int count = 1)
    {
        for (var i = 0; i < count; i++)
            Frame.Step();
    }

    private static SceneObject BuildBarn()
    {
        var barn = new SceneObject("Barn");
        barn.Add<Door>();
        return barn;
    }

    protected sealed class Door : Component;

    protected sealed class Activity(List<string> story) : IStateChartDoActivity
    {
        public bool Complete()
        {
            story.Add("complete");
            return true;
        }

        public IStateChartDoActivity Split() => this;
    }

    internal sealed class Photographer : Modules.Services.Base.BaseService, ITextureGenerationService
    {
        public List<Key> Taken { get; } = [];

        public void RegisterCacheClearedCallback(Action callback) { }

        public void UnRegisterCacheClearedCallback(Action callback) { }

        public void RegisterUpdateCaptureTaskPriorityCallback(Key zoneType, Func<int, int> callback) { }

        public void GetSprite(Key zoneType, Action<Sprite?>? onLoadedCallback, IStateChartDoActivity? activity)
        {
            Taken.Add(zoneType);
            onLoadedCallback?.Invoke(null);
            activity?.Complete();
        }

        public void GetTexture(Key zoneType, Action<Texture?>? onLoadedCallback, IStateChartDoActivity? activity) =>
            GetSprite(zoneType, _ => onLoadedCallback?.Invoke(null), activity);

        public bool IsTextureGenerated(Key zoneType) => Taken.Contains(zoneType);

        public void RemoveTexture(Key zoneType) => throw new NotSupportedException();

        public void RemoveSprite(Key zoneType) => throw new NotSupportedException();

        public void ClearCaches(bool clearLocalTextureFileCache) => throw new NotSupportedException();

        public void RegenerateTexture(Key zoneType) => throw new NotSupportedException();

        public void SetAssetGenerationPriority(Key zoneType, int priority) => throw new NotSupportedException();

        public Task<RenderTarget?> CapturePlayerPortraitWithCustomization(
            Modules.ZoneSimulation.State.ZonePlayerCustomizationState customization, Key zoneType) =>
            throw new NotSupportedException();
    }
}
