/*
 * Checks how FadeObjectView moves an opacity over time and hands it to the renderers. The
 * constructor builds a mesh with a particle child before it adds the view. Tests start a fade,
 * step frames and read the value that reached the mesh through Shown, while _story records when
 * the callbacks ran and in which order.
 */
namespace Pallmere.Game.Tests;

public sealed class FadingTests : WorldStage
{
    private readonly FadeObjectView _view;
    private readonly MeshRenderer _mesh;
    private readonly ParticleRenderer _particles;
    private readonly List<string> _story = [];

    public FadingTests()
    {
        var subject = new SceneObject("Chest");
        _mesh = subject.Add<MeshRenderer>();
        _particles = new SceneObject("Sparks", subject).Add<ParticleRenderer>();
        _view = subject.Add<FadeObjectView>();
    }

    [Fact]
    public void A_fade_ends_where_it_should_and_switches_particles_off_on_the_way()
    {
        // One second of fading is still under way after 5 frames and over after 11.
        _view.FadeOpacityTo(0, 1, () => _story.Add("gone"));
        PassFrames(5);
        Assert.InRange(Shown(), 0.1f, 0.9f);
        Assert.False(_particles.Enabled);
        PassFrames(6);
        Assert.Equal((0, "gone"), (Shown(), string.Join(' ', _story)));
    }

    [Fact]
    public void A_quick_fade_happens_inside_the_call_and_leaves_particles_alone()
    {
        _view.FadeOpacityTo(0, 0.05f, () => _story.Add($"gone at {_view.GetOpacity()}"));
        // No frame has passed here: the callback ran before the call returned, and it already saw
        // the final opacity.
        Assert.Equal(["gone at 0"], _story);
        Assert.True(_particles.Enabled);
    }

    /// <summary>
    /// The second call brings the first fade to its end value of 0 and runs its callback before it
    /// starts its own way up to 1.
    /// </summary>
    [Fact]
    public void A_new_fade_completes_the_old_one_first()
    {
        _view.FadeOpacityTo(0, 1, () => _story.Add($"first at {_view.GetOpacity()}"));
        PassFrames(5);
        _view.FadeOpacityTo(1, 1, () => _story.Add("second"));
        Assert.Equal(["first at 0"], _story);
        PassFrames(11);
        Assert.Equal(("first at 0 second", 1), (string.Join(' ', _story), Shown()));
    }

    [Fact]
    public void The_highest_opacity_scales_what_is_shown_only()
    {
        _view.MaxOpacity = 0.5f;
        _view.SetOpacity(1);
        // The mesh gets 1 x 0.5, while GetOpacity still returns the 1 that was set.
        Assert.Equal((0.5f, 1f), (Shown(), _view.GetOpacity()));
        Assert.True(_particles.Enabled);
    }

    [Fact]
    public void Smoke_does_not_change_the_opacity_of_its_building()
    {
        _mesh.SceneObject.Add(new Smoke { Puff = new Mesh([], []), Material = new Material() });
        // The smoke was added after the view, so the list of renderers has to be refreshed first.
        _view.UpdateRendererCache();
        _view.MaxOpacity = 0.4f;
        _view.UpdateProperties();
        PassFrames(2);
        Assert.Equal(0.4f, Shown());
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void An_animated_opacity_shows_even_if_it_changes_before_the_first_frame(float first, float then)
    {
        var view = _mesh.SceneObject.Add(new FadeObjectViewAnimatable { MaxOpacity = first, TickProvider = Ticks });
        view.MaxOpacity = then;
        PassFrames(1);
        Assert.Equal(then, Shown());
    }

    /// <summary>
    /// A mesh that has been given no values counts as fully visible.
    /// </summary>
    private float Shown() => _mesh.Values?.Get(Renderer.FadeProperty).X ?? 1;
}
