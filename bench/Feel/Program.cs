using Velduran.Feel;

// What players feel, in numbers; nothing else should run meanwhile:
//   dotnet run -c Release --project bench/Feel                all of it, in a window
//   dotnet run -c Release --project bench/Feel -- drawing     only the ratio to a plain SpriteBatch; fails above 1.3
string what = args.FirstOrDefault() ?? "all";
if (what is "all" or "records") Records.Measure();
if (what is "all" or "unseen")
{
    Unseen.Measure("an ordinary fight", crowded: false, seconds: 600);
    Unseen.Measure("the fullest fight", crowded: true, seconds: 120);
}
if (what is "all" or "start") FirstPicture.Measure();
if (what is "all" or "frames") Frames.Measure(seconds: 15);
if (what is "all" or "pages") Pages.Measure();
if (what is "all" or "memory") Memory.Measure(minutes: 10);
return what is "all" or "drawing" && !Drawing.IsFastEnough() ? 1 : 0;
