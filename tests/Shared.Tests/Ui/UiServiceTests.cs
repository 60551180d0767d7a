/*
 * Drives the UI service through opening, closing and unloading, and compares the order in which
 * hooks and events are recorded. The base class supplies the service, the loader and the story
 * that both write to. A first open needs PassFrames because the loader answers a frame later,
 * while a loaded screen reacts within the call itself. TakeStory empties the story, so each
 * assertion sees only what happened since the one before.
 */
namespace Pallmere.Shared.Tests.Ui;

public class UiServiceTests : UiStage
{
    [Fact]
    public void A_screen_gets_its_data_after_it_has_opened()
    {
        var shop = Screen();
        Service.OpenUi(shop, PopUps, new Word("jam"));
        PassFrames();
        Assert.Equal(["loaded", "Shop is loaded", "Shop is opened", "opening", "opened", "shows jam"], TakeStory());

        Service.CloseUi(shop, PopUps);
        Assert.Equal(["closing", "closed", "Shop is closed"], TakeStory());

        // Null data leaves a loaded screen with what it had, so "jam" is shown again. No frames
        // pass here, because the screen was kept when it closed.
        Service.OpenUi(shop, PopUps, null);
        Assert.Equal(["Shop is opened", "opening", "opened", "shows jam"], TakeStory());
        Assert.Equal(1, Loader.Loads);
    }

    [Fact]
    public void An_animation_delays_the_opened_hook_but_not_the_data()
    {
        Loader.HasAnimation = true;
        var shop = Screen();
        Service.OpenUi(shop, PopUps, new Word("jam"));
        PassFrames();
        // The first three entries, "loaded", "Shop is loaded" and "Shop is opened", are skipped.
        Assert.Equal(["opening", "shows jam"], TakeStory().Skip(3));
        Assert.False(Shown().Interactable);

        // The test plays the end of the animation itself; only this callback leads to "opened" and
        // makes the screen respond to input.
        Shown().Get<SlowAnimation>()!.Finish!();
        Assert.Equal(["opened"], TakeStory());
        Assert.True(Shown().Interactable);

        Service.CloseUi(shop, PopUps);
        // The close animation has not finished when this open arrives, so the pending close is
        // completed first. "opened" is missing because the new animation is still running.
        Service.OpenUi(shop, PopUps, new Word("bread"));
        Assert.Equal(["closing", "closed", "Shop is closed", "Shop is opened", "opening", "shows bread"], TakeStory());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_that_somebody_closes_as_soon_as_it_opens_does_not_stay(bool hasAnimation)
    {
        Loader.HasAnimation = hasAnimation;
        var shop = Screen(OpenBehaviour.Queued);
        // The handler closes the screen from inside the opened event, which is raised before the
        // "opening" hook, so the close arrives in the middle of the open.
        Service.UiOpened += (ui, _) => Service.CloseUi(ui, PopUps);
        Service.OpenUi(shop, PopUps, null);
        PassFrames();
        // With an animation the screen is still active at this point, and it goes away only when
        // the callback runs.
        if (hasAnimation)
            Shown().Get<SlowAnimation>()!.Finish!();
        Assert.Single(TakeStory(), "Shop is closed");
        Assert.Empty(AllShown());
    }

    [Fact]
    public void Opens_in_one_frame_of_a_modal_screen_show_the_last_data_once()
    {
        var shop = Screen();
        Service.OpenUi(shop, PopUps, new Word("jam"));
        // Both opens come before the load has ended, so the modal screen opens once and the later
        // data wins.
        Service.OpenUi(shop, PopUps, new Word("bread"));
        PassFrames();
        Assert.Single(TakeStory(), "opened");
        Assert.Equal("bread", Shown().Shown);

        // The screen is already open, so it only takes the new data and no opening hook runs
        // again.
        Service.OpenUi(shop, PopUps, new Word("honey"));
        Assert.Equal(["shows honey"], TakeStory());
    }

    [Fact]
    public void A_queued_screen_shows_one_data_after_the_other()
    {
        var shop = Screen(OpenBehaviour.Queued);
        Service.OpenUi(shop, PopUps, new Word("jam"));
        Service.OpenUi(shop, PopUps, new Word("bread"));
        PassFrames();
        // "jam" is still on show, so "honey" lines up behind "bread" and adds nothing to the story
        // yet.
        Service.OpenUi(shop, PopUps, new Word("honey"));
        Assert.Equal("shows jam", TakeStory()[^1]);

        Service.CloseUi(shop, PopUps);
        // The next entry of the queue opens between the "closed" hook and the closed event of the
        // one before, which is why "Shop is closed" comes last.
        Assert.Equal(["closing", "closed", "Shop is opened", "opening", "opened", "shows bread", "Shop is closed"], TakeStory());
        Service.CloseUi(shop, PopUps);
        // Three data were queued, so it takes three closes, for "jam", "bread" and "honey", until
        // nothing is active.
        Service.CloseUi(shop, PopUps);
        Assert.False(Service.GetLayer(PopUps) is UiLayer layer && layer.GetAllUiPresenters().Exists(view => view.SceneObject.IsActive));
    }

    [Fact]
    public void Each_open_of_a_stacked_screen_is_a_copy_of_its_own()
    {
        var shop = Screen(OpenBehaviour.Stacked);
        Service.OpenUi(shop, PopUps, new Word("jam"));
        PassFrames();
        Service.OpenUi(shop, PopUps, new Word("bread"));
        var copies = AllShown();
        Assert.Equal(["jam", "bread"], copies.Select(copy => copy.Shown));
        // The later copy needs the higher sorting order to be drawn in front of the earlier one.
        Assert.True(copies[0].Canvas.SortingOrder < copies[1].Canvas.SortingOrder);

        copies[1].Close();
        // The closed copy is destroyed rather than hidden, which is complete after one more frame.
        // The other copy stays, and both came from a single load.
        PassFrames(1);
        Assert.False(copies[1].IsAlive());
        Assert.Equal(["jam"], AllShown().Select(copy => copy.Shown));
        Assert.Equal(1, Loader.Loads);
    }

    [Fact]
    public void Closing_a_screen_while_it_loads_leaves_it_hidden_and_forgets_its_data()
    {
        var shop = Screen();
        Service.OpenUi(shop, PopUps, new Word("jam"));
        // Closing cancels the open but not the load, so the screen still reports that it is loaded
        // and then stays hidden.
        Service.CloseUi(shop, PopUps);
        PassFrames();
        Assert.Equal(["loaded", "Shop is loaded"], TakeStory());

        Service.OpenUi(shop, PopUps, null);
        // Nothing follows "shows ", since "jam" was dropped with the cancelled open and null
        // brings no data of its own.
        Assert.Equal("shows ", TakeStory()[^1]);
    }

    [Fact]
    public void A_screen_that_is_closed_and_asked_for_again_while_it_loads_shows_only_the_new_data()
    {
        var shop = Screen(OpenBehaviour.Queued);
        Service.OpenUi(shop, PopUps, new Word("jam"));
        // The close takes "jam" out of the queue. If it stayed there, "jam" would be shown first
        // and the single close below would bring up "bread".
        Service.CloseUi(shop, PopUps);
        Service.OpenUi(shop, PopUps, new Word("bread"));
        PassFrames();
        Assert.Equal("shows bread", TakeStory()[^1]);
        Service.CloseUi(shop, PopUps);
        Assert.Empty(AllShown());
    }

    [Fact]
    public void A_screen_that_was_not_found_can_be_asked_for_again()
    {
        var shop = Screen();
        // The loader now answers with null. That must raise no event, and the failure must not be
        // remembered as a finished load.
        Loader.FindsNothing = true;
        Service.OpenUi(shop, PopUps, new Word("jam"));
        PassFrames();
        Assert.Empty(TakeStory());

        Loader.FindsNothing = false;
        Service.OpenUi(shop, PopUps, new Word("bread"));
        PassFrames();
        Assert.Equal("bread", Shown().Shown);
    }

    [Fact]
    public void Unloading_an_open_screen_closes_it_without_farewell()
    {
        var shop = Screen();
        Service.OpenUi(shop, PopUps, null);
        PassFrames();
        TakeStory();

        Service.UnloadUi(shop, PopUps);
        // Unloading leaves out the "closing" hook and does not wait for an animation. A second
        // unload finds nothing and adds nothing to the story.
        Assert.Equal(["closed", "Shop is closed"], TakeStory());
        Service.UnloadUi(shop, PopUps);
        Assert.Empty(TakeStory());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_queue_does_not_open_a_screen_that_is_unloaded_while_it_closes(bool isAlone)
    {
        Loader.HasAnimation = true;
        var shop = Screen(OpenBehaviour.Queued);
        Service.OpenUi(shop, PopUps, new Word("jam"));
        Service.OpenUi(shop, PopUps, new Word("bread"));
        PassFrames();
        // The animation keeps this close pending with "bread" still in the queue. Taking the story
        // afterwards leaves only the effects of the unload to compare.
        Service.CloseUi(shop, PopUps);
        TakeStory();

        if (isAlone)
            Service.UnloadUi(shop, PopUps);
        else
            Service.UnloadAllUi();
        Assert.Equal(["closed", "Shop is closed"], TakeStory());
    }

    [Fact]
    public void Layers_stand_in_front_of_each_other_and_hide_as_a_whole()
    {
        var shop = Screen();
        var map = Screen();
        Service.OpenUi(map, Screens, null);
        Service.OpenUi(shop, PopUps, null);
        PassFrames();
        var back = (StoryView)AllShown(Screens)[0];
        var front = Shown();
        // The lower ordinal stands in front: Screens with ordinal 2 gets order -200 at distance 4,
        // PopUps with ordinal 1 gets -100 at distance 3.
        Assert.Equal([-200, -100], new[] { back.Canvas.SortingOrder, front.Canvas.SortingOrder });
        Assert.Equal([4f, 3f], new[] { back.Canvas.PlaneDistance, front.Canvas.PlaneDistance });

        // Hiding a layer switches off its canvases and raycasts but leaves its screens active, so
        // the last assertion still counts the hidden pop-up.
        Service.SetLayerVisible(PopUps, false);
        Assert.Equal([true, false], new[] { back.Canvas.Enabled, front.Canvas.Enabled });
        Assert.False(front.Get<CanvasGroup>()!.BlocksRaycasts);

        Service.CloseAllUiExceptLayers([PopUps]);
        Assert.Empty(AllShown(Screens));
        Assert.Single(AllShown());
    }

    /// <summary>
    /// Fails unless exactly one pop-up is active, so calling it is a check in itself.
    /// </summary>
    private StoryView Shown() => Assert.Single(AllShown());

    /// <summary>
    /// Closed screens stay in their layer as inactive objects, hence the filter on IsActive.
    /// </summary>
    private List<StoryView> AllShown(UiLayerDefinition? layer = null) =>
        [.. ((UiLayer)Service.GetLayer(layer ?? PopUps)!).GetAllUiPresenters().Where(view => view.SceneObject.IsActive).Cast<StoryView>()];
}
