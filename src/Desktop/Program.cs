using Pallmere.Content;
using Pallmere.Engine;

namespace Pallmere.Desktop;

public static class Program
{
    public static int Main() => GameHost.Run("Pallmere", GameContent.Open);
}
