/*
 * Starts the real Program.Main and checks how it begins and ends: input, shutdown from outside,
 * and failure without a usable display. Robot.Play runs a script inside the program and returns
 * its exit code, while the failing start is also called directly to read its error text.
 */
using System.Runtime.InteropServices;

namespace Pallmere.Play.Tests;

public class ProgramTests
{
    [Fact]
    public void The_real_program_opens_takes_a_click_shorter_than_a_frame_and_closes()
    {
        var seen = new List<InputKind>();
        var exitCode = Robot.Play(Program.Main, Script);

        Assert.Equal(0, exitCode);
        Assert.Equal([InputKind.PointerDown, InputKind.PointerUp], seen);

        IEnumerator Script(Robot robot)
        {
            // Press and release both arrive before the next frame, which must still see the two of
            // them in order.
            robot.Click(640, 360);
            yield return null;
            foreach (var input in InputQueue.Current)
            {
                seen.Add(input.Kind);
                Assert.Equal(new Vector2(640, 360), input.Position);
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_system_that_shuts_down_lets_the_program_put_its_things_away_once(bool sendsSignal)
    {
        var saves = 0;
        void Save() => saves++;
        GameHost.Quitting += Save;
        try
        {
            Assert.Equal(0, Robot.Play(Program.Main, Script));
            Assert.Equal(1, saves);
        }
        finally
        {
            // The event is static, so a handler left behind would go on counting in later tests.
            GameHost.Quitting -= Save;
        }

        IEnumerator Script(Robot robot)
        {
            const int Terminate = 15;
            if (sendsSignal)
            {
                Assert.Equal(0, SendSignal(Environment.ProcessId, Terminate));
            }
            else
            {
                // Windows may end the program as soon as this method has returned.
                GameHost.Leave();
                // Leave must have raised Quitting before it returns. The count of 1 checked after
                // the program's end then shows that closing did not raise it again.
                Assert.Equal(1, saves);
            }

            Frame.IsDrawing = false;
            // The script never ends by itself, so only the shutdown can end the program.
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void Without_a_display_or_OpenGL_the_program_says_so_with_the_reason_and_fails()
    {
        var before = Console.Error;
        var written = new StringWriter();
        Console.SetError(written);
        // No video driver has this name, so SDL cannot start its video part and names it in the
        // error.
        SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_VIDEO_DRIVER, "none such"u8);
        try
        {
            Assert.Equal(1, Program.Main());
        }
        finally
        {
            Console.SetError(before);
        }

        Assert.StartsWith(GameContent.NoOpenGlText, written.ToString());
        Assert.Contains("none such", written.ToString());
    }

    [Fact]
    public void A_script_that_never_began_fails_with_the_reason()
    {
        // The program returns before the script's first step, so Robot.Play has to throw instead
        // of passing on an exit code.
        var error = Assert.Throws<InvalidOperationException>(() => Robot.Play(WithoutDisplay, static robot => robot.Frames(1)));
        Assert.Contains("none such", error.Message);

        static int WithoutDisplay()
        {
            SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_VIDEO_DRIVER, "none such"u8);
            return Program.Main();
        }
    }

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int SendSignal(int process, int signal);
}
