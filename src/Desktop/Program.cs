using Pallmere.Content;
using Pallmere.Content.Art;
using Pallmere.Engine;

namespace Pallmere.Desktop;

public static class Program
{
    public static int Main() => GameHost.Run("Pallmere", GameContent.Open, firstColor: Palette.Cream);
}
