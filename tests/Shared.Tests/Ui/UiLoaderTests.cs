/*
 * Runs the scene loader and the prefab loader through the same cases: an asset with a presenter,
 * one without, and a name nobody registered. A component runs the load routine while frames pass,
 * and the callback collects its answers. The callback must come exactly once, and the marked
 * objects then show whether a failed load left something in the scenes.
 */
namespace Pallmere.Shared.Tests.Ui;

public sealed class UiLoaderTests : UiStage
{
    [Theory]
    [InlineData(false, "Shop", true)]
    [InlineData(false, "Bare", false)]
    [InlineData(false, "Unknown", false)]
    [InlineData(true, "Shop", true)]
    [InlineData(true, "Bare", false)]
    [InlineData(true, "Unknown", false)]
    public void A_loader_answers_once_and_leaves_nothing_behind_but_the_screen(bool isScene, string name, bool isFound)
    {
        Offer("Shop", static () => new SceneObject("Made").Add<StoryView>().SceneObject);
        Offer("Bare", static () => new SceneObject("Made"));
        IUiLoader loader = isScene ? new UiLoaderScene() : new UiLoaderResourcesPrefab();
        var layer = new SceneObject("Layer");
        var answers = new List<UiPresenter?>();

        layer.Add<Runner>().Run(loader.LoadUi(new AssetNameUiDefinition(name, OpenBehaviour.Modal), (_, presenter) =>
        {
            presenter?.SceneObject.SetParent(layer);
            answers.Add(presenter);
        }));
        PassFrames(8);

        Assert.Equal(isFound, Assert.Single(answers).IsAlive());
        Assert.Equal(isFound ? 1 : 0, LoadedScenes.FindAll<Marker>(includeInactive: true).Count());

        static void Offer(string name, Func<SceneObject> make)
        {
            Catalogue.Add(name, Marked);
            BuiltInResources.Add(name, Marked);

            // Every copy carries a Marker, so the final count finds even the remains of "Bare",
            // which has no presenter to track it by.
            object Marked() => new Template(() => make().Add<Marker>().SceneObject);
        }
    }

    private sealed class Marker : Component;

    private sealed class Runner : Component
    {
        public void Run(IEnumerator routine) => StartRoutine(routine);
    }
}
