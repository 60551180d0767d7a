using Pallmere.Desktop;

namespace Pallmere.Engine.Tests;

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
            robot.Click(640, 360);
            yield return null;
            foreach (var input in InputQueue.Current)
            {
                seen.Add(input.Kind);
                Assert.Equal(new Vector2(640, 360), input.Position);
            }

            if (Environment.GetEnvironmentVariable("PICTURE") is { } path)
                Screenshot.Save(path);
        }
    }
}
