/*
 * Draws people, animals and effects in grids and checks on the way that they are dressed, move,
 * hit and end as they should. Most tests give Draw a script: it opens a Studio with a tilted
 * camera, lets the script fill the grid and takes the picture. Put and PlaceOf turn a column and a
 * row into a place in the world, and Strip uses them to show eight moments of an animation. The
 * portraits and the workshops set up the camera themselves, and the test of the sliding foot needs
 * no window.
 */
namespace Pallmere.Content.Tests;

/// <summary>These tests write their pictures to the folder "pictures", so that a person can look at them.</summary>
public class PeopleSheetTests
{
    /// <summary>
    /// Pixels for each unit of the world. With Column and Row, a cell is 128 pixels wide and about
    /// 154 high.
    /// </summary>
    private const int Pixels = 64;
    private const float Column = 2;
    private const float Row = 2.4f;

    [Fact]
    public void Every_choice_of_the_wardrobe_dresses_both_avatars()
    {
        Draw("wardrobe", 12, 4, Script);

        static IEnumerator Script(Studio studio)
        {
            var dressed = 0;
            for (var i = 0; i < 24; i++)
            {
                // Avatars 0 to 5 are female and 6 to 11 male. Those from 12 on wear the same again
                // in the next row, seen from another side.
                var view = Put(studio, Humans.Avatar(isFemale: i % 12 < 6), i % 12, i / 12, i < 12 ? 160 : 320)
                    .Get<CharacterCustomizationView>()!;
                // Subscribed before the set is applied, so that it also counts if the assets are
                // there at once. An avatar counts as dressed only with exactly three skinned
                // parts.
                view.OnAllAssetsLoaded += () => dressed += view.SceneObject.GetAllInChildren<SkinnedMeshRenderer>().Count == 3 ? 1 : 0;
                view.ApplyCustomizationSet(new ZonePlayerCustomizationState
                {
                    HairStyle = Nth(Wardrobe.Hair.Keys), Outfit = Nth(Wardrobe.Clothes.Keys), HairColor = Nth(Wardrobe.HairColors.Keys),
                    SkinTone = Nth(Wardrobe.SkinTones.Keys), Face = Nth(Wardrobe.Faces.Keys),
                });

                // Goes through the first six keys of a list and starts again if there are fewer:
                // four keys give 0, 1, 2, 3, 0, 1.
                Key Nth(IEnumerable<Key> keys) => keys.ElementAt(i % 6 % keys.Count());
            }

            // At least twelve looks are needed, since the loop below asks for cast[0] to cast[11].
            // It shows each of them twice, in the third and fourth row.
            PersonLook[] cast = [.. Villagers.ByKey.Values, Villagers.Rosa, .. Enumerable.Range(0, 3)
                .Select(i => Villagers.Passenger(i, i % 2 == 0))];
            for (var i = 0; i < 24; i++)
                Put(studio, Humans.Person(cast[i % 12]), i % 12, 2 + i / 12, i < 12 ? 195 : 110);
            yield return studio.Robot.Until(() => dressed == 24);
        }
    }

    [Fact]
    public void The_villagers_sit_for_their_portraits() => Studio.Play(1920, 1000, Portraits);

    [Fact]
    public void Every_clip_of_a_person_moves_her_and_each_round_of_work_hits_once_and_ends()
    {
        Interaction[] interactions = [.. HumanAnimator.Work, .. HumanAnimator.Gestures];
        Draw("clips", 16, 9, Script);

        IEnumerator Script(Studio studio)
        {
            foreach (var (row, interaction) in interactions.Index())
            {
                Strip(studio, row, () => Holding(interaction.Tool), animator => animator.SetInteger("Activity", (int)interaction.Activity));
                // A second person plays the round by hand, with a listener beside the animator.
                // She gets up to 120 steps of 1/30 second, so a round must end within 4 seconds.
                var round = Holding(Key.None).Add<Listener>();
                round.Get<Animator>()!.SetInteger("Activity", (int)interaction.Activity);
                for (var frame = 0; frame < 120 && round.Ended == Key.None; frame++)
                    round.Get<Animator>()!.Advance(1 / 30f);
                // She must be gone before the picture is taken. What the listener has counted can
                // still be read afterwards.
                round.SceneObject.DestroyNow();
                // Work has to hit exactly once and gestures not at all. The key shows that the
                // expected state has ended and not another one.
                Assert.Equal((interaction.Key, HumanAnimator.Work.Contains(interaction) ? 1 : 0), (round.Ended, round.Hits));
            }

            // Each entry has Forward, Turn and the seconds over which the strip spreads its
            // moments, in place of the length of the current clip. These strips follow those of
            // the interactions.
            foreach (var (row, (forward, turn, seconds)) in new[] { (0, 0, 6), (0.2f, 0, 0.66f), (0.53f, 0, 0.56f), (1, 0, 0.46f),
                (0, 1, 0.4f) }.Index())
            {
                Strip(studio, interactions.Length + row, () => Holding(Key.None), animator =>
                {
                    animator.SetFloat("Forward", forward);
                    animator.SetFloat("Turn", turn);
                }, seconds);
            }

            // There is nothing to wait for, but the method needs a yield to be an iterator.
            yield break;
        }
    }

    [Fact]
    public void Villagers_and_their_apprentices_work_at_the_workshops()
    {
        (ModelKit, Job)[] workshops =
        [
            (WorkshopModels.FeedMill, Jobs.Milling), (WorkshopModels.Sawmill, Jobs.Sawing), (WorkshopModels.Bakery, Jobs.Baking),
            (WorkshopModels.Dairy, Jobs.Churning), (WorkshopModels.Mason, Jobs.Hammering), (WorkshopModels.Loom, Jobs.Spinning),
            (WorkshopModels.GlassBlower, Jobs.BlowingGlass), (WorkshopModels.SawmillSmall, Jobs.SawingAlone),
        ];
        Studio.Play(1920, 1000, Script);

        IEnumerator Script(Studio studio)
        {
            Assert.Distinct(workshops.Select(static shop => NameOf(shop.Item2.Hire(isStandIn: false))));
            Assert.Distinct(workshops.Select(static shop => NameOf(shop.Item2.Hire(isStandIn: true))));

            studio.Camera.OrthographicSize = 5.2f;
            studio.Camera.Near = -50;
            studio.Camera.Transform.Rotation = Rotation.Euler(34, 0, 0);
            foreach (var (i, (kit, job)) in workshops.Index())
            {
                var workshop = kit.Make();
                var worker = job.Hire(isStandIn: i is 0 or 7);
                // Four workshops in a row, 5 units apart: the columns are at -7.5, -2.5, 2.5 and
                // 7.5, and the rows at 2 and -3.
                workshop.Transform.Set(
                    studio.Camera.Transform.Right * (i % 4 - 1.5f) * 5 + studio.Camera.Transform.Up * (2 - i / 4 * 5),
                    Rotation.Euler(0, -HomeLand.Heading, 0));
                // The job's place and facing are relative to the workshop, so the worker must
                // belong to it before they are set.
                worker.SetParent(workshop, keepWorldPlacement: false);
                worker.Transform.LocalPosition = job.Place;
                worker.Transform.LocalRotation = Rotation.Euler(0, job.Facing, 0);
                worker.Get<Animator>()!.SetInteger("Activity", 3);
            }

            yield return studio.Robot.Frames(25);
            yield return studio.Picture("workshops");
        }

        static string NameOf(SceneObject worker)
        {
            worker.Destroy();
            return worker.Name;
        }
    }

    [Fact]
    public void Every_clip_of_an_animal_moves_it()
    {
        (Func<Figure> Model, AnimalClips Clips)[] kinds =
            [(() => Animals.Cow(), AnimalClips.Cow), (() => Animals.Sheep(), AnimalClips.Sheep), (Animals.Pig, AnimalClips.Pig),
                (() => Animals.Chicken(), AnimalClips.Chicken)];
        Draw("animals", 16, 10, Script);

        IEnumerator Script(Studio studio)
        {
            // One strip for each pair of kind and activity. Despite its name, row is the number of
            // the strip, and two strips share a row of the picture.
            foreach (var (row, (kind, activity)) in kinds.SelectMany(_ => Enum.GetValues<AnimalActivity>(), ValueTuple.Create).Index())
            {
                Strip(studio, row, () => Kinds.Body($"Kind {kind.Clips}", kind.Model).Add(kind.Clips.NewAnimator()).SceneObject,
                    animator => animator.SetInteger("Activity", (int)activity));
            }

            yield break;
        }
    }

    [Fact]
    public void Every_effect_shows_and_goes_back_to_the_pool()
    {
        Draw("effects", 16, 4, Script);

        static IEnumerator Script(Studio studio)
        {
            var canvas = new SceneObject("Canvas", transform: new Rectangle()).Add<UiCanvas>().SceneObject;
            VisualEffects.CanvasConfetti(canvas);
            VisualEffects.CanvasConfetti(canvas).Get<ParticleGraphic>()!.Sprite = Icons.Find("star");
            foreach (var (i, effect) in VisualEffects.All.Index())
                studio.Services.MessageHub.Publish(effect.At(PlaceOf(studio, 1.25f + i % 6 * 2.5f, 0.6f + i / 6 * 2)));
            yield return studio.Robot.Frames(7);
            // After seven frames, each effect must have particles in the air, so none may start
            // later or be over by then.
            Assert.Equal(VisualEffects.All.Count, LoadedScenes.FindAll<VisualEffectView>()
                .Count(view => view.GetParticleSystem()!.ParticleCount > 0));
            yield return studio.Picture("effects-playing");
            // Each effect has to come back to the pool by itself. If one doesn't, the count is
            // never reached and the script can't end.
            yield return studio.Robot.Until(() => studio.Services.VisualEffectService.PooledEffectsCount == VisualEffects.All.Count);
        }
    }

    [Theory]
    [InlineData(1.5f)]
    [InlineData(2.2f)]
    [InlineData(4)]
    public void A_foot_on_the_ground_does_not_slide(float speed)
    {
        var person = Humans.Person(Villagers.Rosa);
        var animator = person.Get<Animator>()!;
        var foot = person.Find(Skeleton.Right.Foot)!.Transform;
        animator.SetFloat("Forward", speed / Gaits.FullSpeed);
        // One second is played first, so that the start of the movement isn't measured.
        animator.Advance(1);
        var slips = new List<float>();
        for (var step = 0; step < 200; step++)
        {
            var before = foot.Position;
            // The person is pushed forward by hand while the animation plays, so a foot that
            // stands firm has to move back just as fast within the body.
            person.Transform.Position += Vector3.UnitZ * speed * 0.01f;
            animator.Advance(0.01f);
            // Only steps in which the foot is near the ground both before and after count. Each
            // slip is a speed, in units per second.
            if (Math.Max(before.Y, foot.Position.Y) < Skeleton.AnkleHeight + 0.01f)
                slips.Add(Math.Abs(foot.Position.Z - before.Z) / 0.01f);
        }

        person.DestroyNow();
        // The median ignores the short moments of landing and lifting. At a speed of 4, it may be
        // up to 0.8. If the foot never touches the ground, the list is empty and ElementAt throws.
        Assert.InRange(slips.Order().ElementAt(slips.Count / 2), 0, speed * 0.2f);
    }

    private static IEnumerator Portraits(Studio studio)
    {
        studio.Camera.OrthographicSize = 1.25f;
        studio.Camera.Near = -50;
        studio.Camera.ShowsShadows = false;
        foreach (var (i, look) in Villagers.ByKey.Values.Append(Villagers.Rosa).Append(Villagers.Passenger(0, true)).Index())
        {
            var person = Humans.Person(look);
            // Five in a row, with whole-number division for the rows: look 7 stands at X 0, Y -2.1
            // and Z -1, and is turned by 200 degrees.
            person.Transform.Set(new Vector3((i % 5 - 2) * 0.95f, -0.85f - i / 5 * 1.25f, -i / 5), Rotation.Euler(0, 165 + i % 2 * 35, 0));
            // The parts must use the skeleton that moves, and not their own.
            Assert.All(person.GetAllInChildren<SkinnedMeshRenderer>().SelectMany(part => part.Bones), bone =>
                Assert.True(bone.SceneObject.IsActive));
            // If two parts had skeletons of their own, two different head bones would be left
            // here.
            Assert.Single(person.GetAllInChildren<SkinnedMeshRenderer>().SelectMany(part => part.Bones)
                .Where(bone => bone.SceneObject.Name == Skeleton.Head).Distinct());
        }

        yield return studio.Picture("villagers");
    }

    private static void Draw(string name, int columns, int rows, Func<Studio, IEnumerator> fill)
    {
        Studio.Play((int)(columns * Column * Pixels), (int)(rows * Row * Pixels), Script);

        IEnumerator Script(Studio studio)
        {
            // The size is half the height of the view, which makes one unit exactly as large as
            // Pixels says. PlaceOf relies on that.
            studio.Camera.OrthographicSize = rows * Row / 2;
            studio.Camera.Near = -50;
            studio.Camera.ShowsShadows = false;
            studio.Camera.Transform.Rotation = Rotation.Euler(14, 0, 0);
            // The script runs to its end before the picture is taken, with all the waits in it.
            yield return fill(studio);
            yield return studio.Picture(name);
        }
    }

    /// <summary>Draws eight moments of an animation, with two animations in each row.</summary>
    private static void Strip(Studio studio, int number, Func<SceneObject> make, Action<Animator> start, float? seconds = null)
    {
        var animators = new Animator[8];
        foreach (var i in Enumerable.Range(0, 8))
        {
            // Even strips fill columns 0 to 7 and odd ones 8 to 15, so strip 5 is in the right
            // half of row 2.
            var animator = animators[i] = Put(studio, make(), number % 2 * 8 + i, number / 2, 125).Get<Animator>()!;
            start(animator);
            // The animator has to take up the new parameters before its current clip can be asked
            // for its length.
            animator.Advance(0);
            var length = seconds ?? animator.Current!.Clip.Length;
            animator.Advance(3 * length);
            // Moment i is (i + 0.3) / 8 into the round. In a clip of 1.6 seconds, the first is at
            // 0.06 and the last at 1.46 seconds.
            animator.Advance(length * (i + 0.3f) / 8);
            // The pose has to stay as it is, although the engine goes on running until the picture
            // is taken.
            animator.Enabled = false;
        }

        var poses = animators.Select(animator => animator.SceneObject.Children.Sum(Bend)).ToList();
        Assert.True(poses.Max() - poses.Min() > 0.5f, $"Nothing moves in strip {number}.");

        // Adds up how far each bone is turned away from a fixed, slanted rotation. Measured from
        // no rotation at all, a swing to the left and an equal one to the right would give the
        // same sum.
        static float Bend(SceneObject bone) =>
            Rotation.Angle(Rotation.Euler(30, 30, 30), bone.Transform.LocalRotation) + bone.Children.Sum(Bend);
    }

    /// <summary>
    /// A key without a tool, such as Key.None here, leaves the hand empty.
    /// </summary>
    private static SceneObject Holding(Key tool)
    {
        var person = Humans.Person(Villagers.Rosa);
        HandTools.All.GetValueOrDefault(tool)?.Instantiate(person.Find(Skeleton.Right.Hand));
        return person;
    }

    private static SceneObject Put(Studio studio, SceneObject figure, int column, int row, float turn)
    {
        figure.Transform.Set(PlaceOf(studio, column, row), Rotation.Euler(0, turn, 0));
        return figure;
    }

    /// <summary>
    /// Counts from the upper left corner along the camera's axes, and puts the feet at 92% of the
    /// cell's height. In a window of 12 by 4 cells, column 0 and row 0 give about 11.1 to the left
    /// and 2.59 up from the middle.
    /// </summary>
    private static Vector3 PlaceOf(Studio studio, float column, float row)
    {
        var eye = studio.Camera.Transform;
        var half = Window.Size / Pixels / 2;
        return eye.Right * ((column + 0.45f) * Column - half.X) + eye.Up * (half.Y - (row + 0.92f) * Row);
    }

    private sealed class Listener : Component, IAnimationListener, AnimatorStatePublisher.IAnimationStateReceiverZoneType
    {
        public int Hits { get; private set; }

        /// <summary>
        /// Stays at Key.None until a state ends, which is the sign for the loop in the test to
        /// stop.
        /// </summary>
        public Key Ended { get; private set; }

        public void OnAnimationEvent(AnimationEvent moment) => Hits += moment.Object == HumanAnimator.ToolHit ? 1 : 0;

        public void OnAnimationStateExit(Key identifier) => Ended = identifier;
    }
}
