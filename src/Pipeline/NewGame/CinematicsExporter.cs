namespace Pallmere.Pipeline;

// Creates the records of a new game that no rule creates.

public static class CinematicsExporter
{
    public static List<ZoneCinematicState> Run() => [];
}
