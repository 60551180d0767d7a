/*
 * Checks when routines advance, what they wait for and what ends them. Count and the local
 * iterators write to _steps, and the tests compare that list after passing frames by hand through
 * Stage. The routines belong to _owner, so switching its object off ends them as well. Faults
 * thrown inside routines don't reach the test but arrive in Logged.
 */
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Routines;

public sealed class RoutineTests : Stage
{
    /// <summary>
    /// Field initializers run before the constructor of the base class, so the owner exists before
    /// Stage opens the test's scene.
    /// </summary>
    private readonly Witness _owner = new SceneObject("Owner").Add<Witness>();
    private readonly List<string> _steps = [];

    [Fact]
    public void A_routine_steps_at_once_and_then_once_a_frame()
    {
        // Starting runs up to the first yield and writes "0". Two frames write "1" and "2", and a
        // third is needed to leave the loop, so the routine is done one frame after its last
        // number.
        var routine = _owner.StartRoutine(Count(3));
        Assert.Equal(["0"], _steps);
        PassFrame();
        PassFrame();
        Assert.Equal(["0", "1", "2"], _steps);
        Assert.False(routine.IsDone);
        PassFrame();
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void A_routine_waits_for_what_it_yields()
    {
        var isReady = false;
        var other = _owner.StartRoutine(Count(2));
        _owner.StartRoutine(Steps());
        Assert.Equal(["0", "0"], _steps);
        PassFrame();
        PassFrame();
        // In the second frame both counts run out, and the routine that waited for the nested one
        // goes on within that same frame.
        Assert.Equal(["0", "0", "1", "1", "nested"], _steps);
        PassFrame();
        PassFrame();
        Assert.Equal("other", _steps[^1]);
        isReady = true;
        PassFrame();
        Assert.Equal("ready", _steps[^1]);

        IEnumerator Steps()
        {
            yield return Count(2);
            _steps.Add("nested");
            yield return other;
            _steps.Add("other");
            yield return new WaitWhile(() => !isReady);
            _steps.Add("ready");
        }
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_the_late_updates()
    {
        _owner.Reaction = _steps.Add;
        // Gets the "started" message out of the way, so that the list holds only what a normal
        // frame tells.
        PassFrame();
        _steps.Clear();
        _owner.StartRoutine(Steps());
        PassFrame();
        Assert.Equal(["update", "late update", "end"], _steps);

        IEnumerator Steps()
        {
            yield return new WaitForEndOfFrame();
            _steps.Add("end");
        }
    }

    [Fact]
    public void Routines_end_with_their_object_their_fault_or_a_stop()
    {
        var steps = Count(9);
        var stopped = _owner.StartRoutine(steps);
        _owner.StopRoutine(steps);
        var faulty = _owner.StartRoutine(Fail());
        var orphan = _owner.StartRoutine(Count(9));
        _owner.SceneObject.ActiveSelf = false;
        // Started while its owner is off, this routine ends without a single step. Only the
        // stopped one and the orphan have written their "0", and switching the owner on again
        // revives neither.
        var late = _owner.StartRoutine(Count(9));
        _owner.SceneObject.ActiveSelf = true;
        PassFrame();
        Assert.Equal(["0", "0"], _steps);
        Assert.All([stopped, faulty, orphan, late], routine => Assert.True(routine.IsDone));
        Assert.Equal("rotten", Logged[0]);
    }

    [Fact]
    public void A_condition_that_fails_ends_its_routine_alone()
    {
        var isRotten = false;
        var faulty = _owner.StartRoutine(Steps());
        _owner.StartRoutine(Count(2));
        // The condition must hold at the start and fail later, so that the fault arises while a
        // frame checks the waiting routine rather than inside StartRoutine.
        isRotten = true;
        PassFrame();
        Assert.Equal(["0", "1"], _steps);
        Assert.True(faulty.IsDone);
        Assert.Equal("rotten", Logged[0]);

        IEnumerator Steps()
        {
            yield return new WaitWhile(() => isRotten ? throw new FormatException("rotten") : true);
        }
    }

    /// <summary>
    /// As an iterator it throws on its first step, inside StartRoutine, and not when Fail is
    /// called.
    /// </summary>
    private static IEnumerator Fail()
    {
        throw new FormatException("rotten");
#pragma warning disable CS0162 // Makes an iterator of it.
        yield break;
#pragma warning restore CS0162
    }

    /// <summary>
    /// Yields after the last number too, so it takes count + 1 steps to finish.
    /// </summary>
    private IEnumerator Count(int count)
    {
        for (var i = 0; i < count; i++)
        {
            _steps.Add(i.ToString());
            yield return null;
        }
    }
}
