/*
 * Checks helpers that act on scene objects: searching the hierarchy, inactive copies, bounds,
 * animator parameters, waits in routines and audio triggers. Each test builds a few objects in
 * code and calls the inherited PassFrames where an effect needs time. Counter and CountedSound
 * stand at the receiving end and count how often they are enabled or played, which lets the audio
 * triggers be judged without listening to a sound.
 */
using Pallmere.Engine.Sound;
using Pallmere.Shared.Audio;
using Pallmere.Shared.Tests.Audio;
using Pallmere.Shared.Utils;

namespace Pallmere.Shared.Tests.Utils;

public sealed class SceneUtilityTests : AudioStage
{
    [Fact]
    public void The_hierarchy_is_searched_breadth_first_and_measured_from_any_node()
    {
        var root = new SceneObject("Figure");
        var deep = new SceneObject("Left hand", new SceneObject("Arm", root));
        var near = new SceneObject("Handbag", root);

        // Both "Left hand" and "Handbag" match, and the one nearer to the root wins although it
        // was added later. The name is a pattern that ignores case, and the search includes the
        // node it starts from.
        Assert.Equal((near.Transform, root.Transform, null),
            (root.Transform.FindDeep("HAND"), root.Transform.FindDeep("^fig"), root.Transform.FindDeep("x")));
        // "Left hand" lies two levels below the root. The result is 0 for the object itself and
        // also for one that is not above it.
        Assert.Equal([2, 0, 0], new[] { root, deep, near }.Select(above => deep.Transform.GetRelationDepth(above.Transform)));
        Assert.Equal((true, false), (root.IsDirectOrIndirectParentOf(deep), deep.IsDirectOrIndirectParentOf(deep)));
        // The last index is the position among the siblings: the handbag is the second child of
        // the root, hence 1.
        Assert.Equal(($"{root.Scene!.Name}/Figure/Arm/Left hand", 1), (deep.FullPath(), near.FullPathAsIndex()[^1]));
        Assert.Same(root.Transform, TransformExtensions.FindOrCreateAtRootLevel("Figure"));
        root.Transform.DestroyAllChildren();
        // Destroyed children leave the hierarchy only after a frame.
        PassFrames(1);
        Assert.Empty(root.Children);
    }

    [Fact]
    public void An_inactive_copy_is_never_enabled()
    {
        var parent = new SceneObject();
        var template = new Template(static () => new SceneObject().Add<Counter>().SceneObject);

        var copy = template.InstantiateInactive(parent);

        // Copying first and switching off afterwards would have run OnEnabled once, so the count
        // of 0 shows that the copy was never active.
        Assert.Equal((false, 0), (copy.ActiveSelf, copy.Get<Counter>()!.Times));
        Assert.Same(copy, Assert.Single(parent.Children));
    }

    [Fact]
    public void Local_bounds_leave_out_the_objects_own_place_and_put_it_back()
    {
        // The offset and the quarter turn would distort the result if they leaked into the local
        // bounds.
        var thing = new SceneObject { Transform = { LocalPosition = new(5, 0, 5), LocalRotation = Rotation.Euler(0, 90, 0) } };
        // Without a renderer the bounds have no size.
        Assert.Equal(Vector3.Zero, BoundsUtils.GetChildRendererBounds(thing).Size);
        // The parts span 0 to 2 and 3 to 5 along x. The one at 40 has no size and must be left
        // out, or the bounds would reach to 40.
        foreach (var (x, size) in new[] { (1f, 2f), (4, 2), (40, 0) })
        {
            new SceneObject("Part", thing)
                .Add(new MeshRenderer { Mesh = new MeshBuilder().Box(new(x, 0, 0), new(size), Color.White).Build() });
        }

        var local = BoundsUtils.GetChildRendererBounds(thing, getLocalBounds: true);

        Assert.Equal((new Vector3(0, -1, -1), new Vector3(5, 1, 1)), (local.Min, local.Max));
        // Under the quarter turn the local length of 5 lies along the world's z axis. Had the
        // rotation not been put back, z would measure only 2.
        Assert.Equal(5, BoundsUtils.GetChildRendererBounds(thing).Size.Z, 0.01f);
    }

    [Fact]
    public void A_parameter_that_is_set_while_hidden_arrives_when_the_object_shows()
    {
        var thing = new SceneObject { ActiveSelf = false };
        var animator = thing.Add(new Animator { States = [] });
        var parameter = thing.Add(
            new SafeAnimatorParameter { Animator = animator, ParameterName = "Level",
                ParamType = SafeAnimatorParameter.ParameterType.Int });

        // The object is inactive, so the value is kept by the parameter and passed on to the
        // animator when the object becomes active.
        parameter.SetValue(3);
        Assert.Equal(0, animator.GetFloat(Animator.HashOf("Level")));
        thing.ActiveSelf = true;

        Assert.Equal(3, animator.GetFloat(Animator.HashOf("Level")));
    }

    [Fact]
    public void A_routine_waits_for_a_tween_of_a_shader_value_and_for_a_callback()
    {
        // Gives the tween a known start, so the 20 seen later can only be its end value.
        GlobalShaderHelper.SetMapSize(10);
        var answer = default(Action<int>);
        var seen = new List<float>();
        new SceneObject().Add<Counter>().StartRoutine(Steps());

        PassFrames(40);
        // The frames outlast the tween of half a second. The routine has gone on and now hangs on
        // the callback, since a second value is missing.
        Assert.Equal([20], seen);
        answer!(7);
        // The answer alone does not continue the routine; it needs another frame to notice it.
        PassFrames(1);

        Assert.Equal([20, 7], seen);

        IEnumerator Steps()
        {
            yield return new WaitUntilTweenIsDone(TweenUtils.TweenGlobalShaderValue(GlobalShaderHelper.MapSizeShaderTag, 20, 0.5f).Play());
            seen.Add(ShaderGlobals.Values.GetFloat(GlobalShaderHelper.MapSizeShaderTag));
            var wait = new WaitForCallback<int>(callback => answer = callback);
            yield return wait;
            seen.Add(wait.Result);
        }
    }

    [Fact]
    public void A_held_element_repeats_its_sound_and_keeps_its_timer_over_a_release()
    {
        var sound = new CountedSound();
        // Half a step in the delay keeps the limit clear of a frame, so rounding cannot shift a
        // sound.
        var trigger = new SceneObject()
            .Add(new TapHoldAudioTrigger { AudioService = Audio, AudioContainer = sound, DelayBetween = 9.5f * Time.FixedDelta!.Value });

        // Sounds fall due about every ten held frames: none after 9, two after 25. Pressing again
        // must not restart the timer, or the 16 frames would bring only one. The release is silent
        // but keeps the time already gathered, so 5 more frames are enough for the third.
        foreach (var (frames, isHeld, expected) in new[] { (9, true, 0), (16, true, 2), (30, false, 2), (5, true, 3) })
        {
            if (isHeld)
                trigger.OnPointerDown(null!);
            else
                trigger.OnPointerUp(null!);
            PassFrames(frames);
            Assert.Equal(expected, sound.Times);
        }
    }

    [Fact]
    public void An_animation_plays_the_sounds_of_its_events_and_a_control_keeps_its_click_to_itself()
    {
        var step = new CountedSound();
        var click = new CountedSound();
        var subject = new SceneObject("Sheep");
        // "chew" carries no sound and must pass without effect, while "step" brings its own
        // container.
        var clip = new AnimationClip { Length = 1, Events = [new(0, "chew"), new(0, "step") { Object = step }] };
        var animator = subject.Add(new Animator { States = [new AnimatorState { Name = "Walk", Clip = clip }] });
        subject.Add(new AnimationAudioTrigger { AudioService = Audio });
        subject.Add(new AnimatorForceUpdateOnEnable { Animator = animator });
        // No frame has passed yet; the state is already there because enabling the component
        // updates the animator at once.
        Assert.Equal("Walk", animator.Current?.Name);
        PassFrames(2);
        Assert.Equal(1, step.Times);

        var trigger = new SceneObject("Sign", transform: new Rectangle())
            .Add(new ClickAudioTrigger { AudioService = Audio, AudioContainer = click });
        trigger.OnPointerClick(null!);
        // With a button on the same object the trigger stays silent, so the second click does not
        // count.
        trigger.SceneObject.Add<Button>();
        trigger.OnPointerClick(null!);
        Assert.Equal(1, click.Times);
    }

    private sealed class Counter : Component
    {
        public int Times { get; private set; }

        protected override void OnEnabled() => Times++;
    }

    private sealed class CountedSound : AudioContainer
    {
        public int Times { get; private set; }

        /// <summary>
        /// Both ways of playing raise the same count, so the tests do not depend on which one a
        /// trigger uses.
        /// </summary>
        public override void Play(AudioSource? audioSource, float delay, bool loop) => Times++;

        public override void PlayOneShot(AudioSource? audioSource, float delay, bool loop) => Times++;

        public override AudioElement GetRandomClip() => throw new NotSupportedException();
    }
}
