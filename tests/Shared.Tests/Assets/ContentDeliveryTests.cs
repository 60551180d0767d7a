using Com.Tarvosk.Core.Frontend.Engine;
using Game.Services.Asset;
using static Com.Tarvosk.Core.Frontend.Engine.CatalogueAssetsTracker;

namespace Pallmere.Shared.Tests.Assets;

public sealed class ContentDeliveryTests : AssetStage
{
    [Theory]
    [InlineData(0, false, "")]
    [InlineData(5, false, "0 0.5 1")]
    [InlineData(5, true, "0 0.5")]
    public void A_download_reports_each_frame_and_the_end_only_if_all_has_arrived(long bytes, bool breaks, string reports)
    {
        using var log = new LogRecorder();
        var downloader = new CatalogueDownloader { Delivery = new SlowDelivery(bytes, breaks) };
        var progress = new List<float>();
        var steps = downloader.TriggerDownload("stage", change => progress.Add(change.Progress));
        while (steps.MoveNext())
        {
        }

        Assert.Equal(reports, string.Join(' ', progress));
        Assert.Equal(breaks ? 1 : 0, log.Lines.Count);
    }

    [Fact]
    public void Preloading_keeps_its_pace_past_assets_that_are_missing_or_broken()
    {
        var preloader = new Preloader
        {
            MaxParallelLoads = 2,
            AssetsToPreload = [.. "abc?def".Select(name => new AssetPreloader.Asset($"{name}", LoadType.Generic))],
        };
        foreach (var name in "abcdef")
            Catalogue.Add($"{name}", () => new object());

        preloader.DisableForNextRun();
        preloader.Preload();
        Assert.Empty(preloader.Loads);
        preloader.Preload();
        Assert.Equal(["a", "b"], preloader.Loads.Keys);
        preloader.Loads["b"]();
        preloader.Loads["a"]();
        Assert.Equal(["a", "b", "c", "d"], preloader.Loads.Keys);
    }

    [Fact]
    public void The_games_preloader_goes_on_after_a_failed_load()
    {
        Catalogue.Add("broken", () => throw new IOException("broken"));
        Catalogue.Add("whole", () => new Template(() => new SceneObject("Whole")));
        new global::Assets.Scripts.Game.Services.Asset.PallmereAssetPreloader
        {
            AssetService = Service,
            MaxParallelLoads = 1,
            AssetsToPreload = [new("broken", LoadType.Generic), new("whole", LoadType.Scene)],
        }.Preload();
        PassFrames(6);
        Assert.NotNull(LoadedScenes.Find("Whole"));
    }

    [Fact]
    public void The_tracker_notes_each_asset_in_the_phase_that_loads_it_first()
    {
        var tracker = new CatalogueAssetsTracker(isEnabled: true);
        tracker.OnAssetLoaded("barn", typeof(Template));
        tracker.SetSection("Tutorial");
        tracker.OnAssetLoaded("barn", typeof(Template));
        tracker.OnAssetLoaded("icon", typeof(Sprite));

        Assert.Equal(["Default", "Tutorial"], tracker.Sections.Select(section => section.Name));
        Assert.Equal(("icon", LoadType.Sprite), (tracker.Sections[1].Assets.Single().Guid, tracker.Sections[1].Assets[0].LoadType));
        Assert.Contains(tracker.Sections[0].Assets[0].CallStack, line => line.StartsWith(nameof(ContentDeliveryTests)));
    }

    private sealed class SlowDelivery(long bytes, bool breaks) : IContentDelivery
    {
        public ContentRequest GetDownloadSize(IReadOnlyList<string> labels) => new() { IsDone = true, Bytes = bytes };

        public ContentRequest Download(IReadOnlyList<string> labels, MergeMode mergeMode) => new Request(breaks);

        private sealed class Request(bool breaks) : ContentRequest
        {
            private int _looks;

            public override bool IsDone => _looks++ == 2;

            public override float Progress => (_looks - 1) / 2f;

            public override Exception? Error => breaks ? new IOException("broken") : null;
        }
    }

    private sealed class Preloader : AssetPreloader
    {
        public Dictionary<string, Action> Loads { get; } = [];

        protected override void LoadAsset(string guid, Action onLoaded, LoadType assetLoadType) => Loads.Add(guid, onLoaded);
    }
}
