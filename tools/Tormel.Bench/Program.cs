Console.WriteLine("Tormel");
